/*
 * Gives the default lengths of DefaultZoomArray and TargetZoomLevelArray as constants.
 */
namespace ONYR.UI.Utility.Battle;

public partial class MainCameraSettings
{
    public const int DEFAULT_ZOOM_NUM = 5, TARGET_ZOOM_LEVEL_NUM = 3;
}
