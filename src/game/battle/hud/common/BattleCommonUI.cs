namespace ONYR.UI.Utility.Battle;

/// <summary>The fader and the touch block that everything in the battle scene shares.</summary>
public sealed class BattleCommonUI : SingletonComponentBase<BattleCommonUI>
{
    [Authored("screenFader")] private ScreenFader Fader { get; set; } = null!;
    [Authored("inputBlock")] private SceneObject Block { get; set; } = null!;

    public static ScreenFader ScreenFader => Instance.Fader;

    /// <summary>Takes all touches while it is active.</summary>
    public static SceneObject InputBlock => Instance.Block;
}
