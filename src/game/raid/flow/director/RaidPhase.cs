namespace ONYR.UI.Scenes.BigBattle;

/// <summary>What a raid is doing. When the link drops, the error window shows the value as its <see cref="StatusCode"/>.</summary>
public enum RaidPhase
{
    Created = -1400,
    Suspended = -1405,
    Setup = -1410,
    Intro = -1411,
    StartProduction = -1412,
    Battle = -1413,
    FieldChange = -1414,
    BossAppears = -1415,

    /// <summary>Lasts through the fight that follows, as does <see cref="Transformed"/>.</summary>
    BossHasAppeared = -1416,
    Transforming = -1417,
    Transformed = -1418,
}
