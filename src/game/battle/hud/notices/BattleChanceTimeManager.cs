namespace ONYR.UI.Utility.Battle;

public sealed record ChanceTimeSerifCutinData(string SerifText, string VoiceName);

/// <summary>Cheers the party on when an enemy is dizzy.</summary>
public sealed class BattleChanceTimeManager : SingletonComponentBase<BattleChanceTimeManager>
{
    /// <summary>The guide of the menus, who cheers here; her portrait is kept among the enemies'.</summary>
    public const int CHARACTER_ID = TutorialConst.MAIN_NAVI_CHARACTER_ID;

    /// <summary>The first and the last begin alike, and share their voice.</summary>
    private static readonly ChanceTimeSerifCutinData[] chancetimeSerifCutinDataList =
    [
        new("やりました！\n今こそ団結ですっ！", "19998050501"),
        new("やったー！みんながんばれー！", "19998050502"),
        new("よーし！一気に攻めましょう！", "19998052404"),
        new("やりました！\n隙を突くなら今です！", "19998050501"),
    ];

    public string GetChanceTimeCharacterTextureName() => ImageResourceSetting.Battle.GetSerifCutinTextureName(CHARACTER_ID, 1);

    public void StartChanceTimeUI()
    {
        var line = chancetimeSerifCutinDataList[RandomRange.Int(0, chancetimeSerifCutinDataList.Length)];
        if (!BattleSerifCutinUIManager.Validation()) return;
        BattleSerifCutinUIManager.Instance.StartSerifCutin(
            new BattleSerifCutinData(
                true, line.SerifText, GetChanceTimeCharacterTextureName(), BattleSerifCutinType.CHANCE_TIME, line.VoiceName));
    }
}
