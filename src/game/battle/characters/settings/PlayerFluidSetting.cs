namespace ONYR.UI.Utility.Battle;

/// <summary>What sways along with the animations of player characters, by motion type and package.</summary>
public sealed class PlayerFluidSetting : Asset
{
    [Authored] public List<FluidAnimationData> fluidAnimationDataList { get; set; } = [];

    public sealed class FluidAnimationData
    {
        [Authored, MotionTypeId] public int motionTypeId { get; set; }
        [Authored] public List<FluidNameData> fluidNameDataList { get; set; } = [];
    }

    public sealed class FluidNameData
    {
        [Authored] public string mixTag { get; set; } = "";
        [Authored] public List<string> fluidNameList { get; set; } = [];
    }
}
