/*
 * Names an upright and a sideways screen; GameScreen is always Portrait.
 */
namespace ONYR.Engine;

public enum ScreenOrientation { Portrait, Landscape }
