import type { Component } from 'vue'
import IconBone from 'icon:bone'
import IconDrop from 'icon:drop-half'
import IconEye from 'icon:eye'
import IconFlame from 'icon:flame'
import IconHeartbeat from 'icon:heartbeat'
import IconLeaf from 'icon:leaf'
import IconSparkle from 'icon:sparkle'
import IconWind from 'icon:wind'

/** By health target; other targets have no icon. */
export const targetIcons: Record<string, Component | undefined> = {
  美肤: IconSparkle,
  稳糖: IconDrop,
  补充气血: IconFlame,
  眼部健康: IconEye,
  肝脏健康: IconLeaf,
  骨骼健康: IconBone,
  心血管健康: IconHeartbeat,
  肺部健康: IconWind,
}
