namespace ONYR.UI.Utility.Battle;

public enum BattleSerifCutinType { NONE, CHANCE_TIME, ENEMY }

/// <summary>A line that waits for its cut-in. One that is not valid is dropped when its turn comes.</summary>
public sealed record BattleSerifCutinData(
    bool IsValid, string SerifText, string CutinTextureName, BattleSerifCutinType CutinType, string VoiceName);
