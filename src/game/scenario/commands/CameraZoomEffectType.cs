/*
 * Names the tweens of a zoom, which CameraZoomCommand makes in the order of these values.
 */
namespace ONYR.UI.Scenes.Novel;

public enum CameraZoomEffectType { TARGET_SCALE = 1, TARGET_MOVE = 2, BG_SCALE = 3 }
