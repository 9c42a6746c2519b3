namespace ONYR.UI.Scenes.BigBattle;

/// <summary>How a raid begins.</summary>
public sealed class BigBattleSceneParameter : SceneParameterBase
{
    public const int StageDefault = -1;

    /// <summary>The group of places at which the party starts.</summary>
    public int firstPositionGroup { get; set; } = StageDefault;

    /// <summary>The server has not been told of this battle, and won't hear of its end.</summary>
    public bool isDirectStartBattle { get; set; } = true;

    /// <summary>It is fought in a room. If the link drops while the scene loads, it must not begin as a battle alone.</summary>
    public bool needsRoom { get; set; }

    /// <summary>A stage that a developer tries, in place of the chosen one's package.</summary>
    public StageData? stageData { get; set; }

    /// <summary>Called in place of going on to the result or the menu, for tools that try a stage.</summary>
    public Action? onLeave { get; set; }
}
