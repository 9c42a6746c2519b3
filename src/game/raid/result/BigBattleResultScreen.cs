/*
 * Connects the result scene with the controller that plays the result: activation passes on the
 * raid's data, StartProduction begins the first part, and leaving releases them all.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

public sealed class BigBattleResultScreenParameter : ScreenParameterBase
{
    public required GetBigBattleResultResponseData resultData { get; init; }
    public int bigBattleRoomId { get; init; }
    public int roomIncrementCount { get; init; }
}

/// <summary>The screen on which a won raid's result is played.</summary>
public sealed class BigBattleResultScreen : ScreenBase
{
    [Authored] private BigBattleResultProductionController ProductionCtrl { get; set; } = null!;

    /// <summary>
    /// Must follow activation, whose Setup connects the end of each part with the start of the
    /// next.
    /// </summary>
    public void StartProduction() => ProductionCtrl.StartProduction();

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        // With any other parameter the controller isn't set up.
        if (parameter is BigBattleResultScreenParameter raid)
            ProductionCtrl.Setup(raid.resultData, raid.bigBattleRoomId, raid.roomIncrementCount);
        return Task.Empty();
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        ProductionCtrl.Release();
        return null;
    }

    protected override bool OnBackKey() => false;
}
