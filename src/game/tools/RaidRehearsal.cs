using AreaType = ONYR.Data.Const.BigBattleMenuConst.AreaType;
using DownloadPoint = Plovak.Brova.Client.AssetBundle.AssetBundleConst.ContentsDownloadPoint;
using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.Tools;

/// <summary>Takes a signed-in game straight into a raid, past terms, downloads and menus: for tests and for pictures.</summary>
public static class RaidRehearsal
{
    /// <summary>
    /// Ends when the scene begins to change. Tutorial and training are started with the server as always;
    /// the other stages are fought without a room, and the server hears nothing of them.
    /// </summary>
    /// <param name="level">Of unit and weapon; 0 stands for the stage's recommended one.</param>
    public static IEnumerator Enter(int stageId, WeaponType weapon = WeaponType.SWORD, int level = 0)
    {
        yield return Prepare(stageId, weapon, level);
        if (KindOf(stageId) != AreaType.NORMAL) yield return SoloRaidStart.SingleBattleStartApi(stageId);
        else
        {
            UserData.SelectBigBattleStageId = stageId;
            NavigationHelper.GoToScene(
                SceneType.BIG_BATTLE_SCENE, new BigBattleSceneParameter { isSafeParge = true, isEnableLoading = false });
        }
    }

    /// <summary>Fetches what the way from the title would have fetched.</summary>
    public static IEnumerator Download()
    {
        yield return OnyrSound.SoundArchive.DownloadAfterTutorialCPKList();
        foreach (var point in (DownloadPoint[])[DownloadPoint.BEFORE_TUTORIAL, DownloadPoint.AFTER_TUTORIAL])
        {
            yield return ContentsDownloader.Instance.GetMaxAssetBundleAndCpkCount(point, null);
            yield return ContentsDownloader.Instance.DownloadTutorialContents(point);
        }
    }

    /// <summary>Loads the player, as far through the tutorial as the stage needs, and lends it a deck for the stage.</summary>
    public static IEnumerator Prepare(int stageId, WeaponType weapon, int level)
    {
        while (NavigationHelper.IsTransition()) yield return null;
        if (UserData.Player.Status is null) yield return LoadPlayer(KindOf(stageId) == AreaType.TUTORIAL ? Progress.BATTLE : Progress.HOME);
        Lend(weapon, level > 0 ? level : Math.Max(1, Find(stageId).recommended_unit_level));
    }

    public static MasterBigBattleStageData Find(int stageId) =>
        MasterData.BigBattleStage.GetSpecifiedMaster(stageId) ?? throw new ArgumentException($"There is no stage {stageId}.");

    private static AreaType KindOf(int stageId) => (AreaType)MasterData.BigBattleArea[Find(stageId).big_battle_area_id].type;

    /// <summary>Fetches what the player owns, and takes the first tutorial to a step.</summary>
    public static IEnumerator LoadPlayer(Progress progress)
    {
        yield return UserApiClient.CreateUser();
        yield return OtherApiClient.GetConstData(OnyrConst.Setup);
        yield return OtherApiClient.GetNGWordList(answer => UserData.NGWords = answer.ngword_list);
        yield return TutorialApiClient.GetTutorialList(answer => UserData.TutorialList = [.. answer.tutorial_list!]);
        var (row, own) = (InitialTutorial.Row!, UserData.Player);
        (row.progress_id, row.tutorial_play_flag) = ((int)progress, progress != Progress.HOME);
        yield return InitialTutorial.UpdateProgress(row);
        yield return UserApiClient.GetUserData(answer => own.Status = answer.user_data);
        yield return UnitApiClient.GetUserUnitList(answer => own.UnitDataList = [.. answer.user_unit_list!]);
        yield return WeaponApiClient.GetUserWeaponList(answer => own.WeaponDataList = [.. answer.user_weapon_list!]);
        yield return DeckApiClient.GetDeckList(answer => own.DeckDataList = [.. answer.deck_list!]);
        if (own.Status!.name.Length == 0) own.Status.name = "旅人";
    }

    /// <summary>
    /// What a player would have by then: the first unit of the kind, awakened as far as the level needs, and the first weapon or, later,
    /// a plain one of an attribute that all kinds have, so that they compare. Only this side knows of them.
    /// </summary>
    private static void Lend(WeaponType kind, int level)
    {
        var own = UserData.Player;
        var unitRow = MasterData.Unit.Values
            .Where(row => row.weapon_type_id == (int)kind && MasterData.Rarity[row.rarity_id].unit_max_level >= level)
            .MinBy(row => (!own.UnitDataList!.Exists(unit => MasterData.Unit[unit.unit_id].base_unit_id == row.base_unit_id),
                row.rarity_id)) ?? throw new ArgumentException($"No unit with a {kind} reaches level {level}.");
        var weaponRow = MasterData.Weapon.Values
            .Where(row => row.weapon_type_id == (int)kind && MasterData.Rarity[row.rarity_id].weapon_max_level >= level)
            .MinBy(row => (level == 1 && !own.WeaponDataList!.Exists(weapon => weapon.weapon_id == row.weapon_id),
                level > 1 && row.rarity_id < unitRow.rarity_id, row.rarity_id, !IsOfAllKinds(row)))!;
        var unit = UserUnitData.CreateTemporary(unitRow.unit_id, level, limitBreakLevel: 1);
        var weapon = UserWeaponData.CreateTemporaryWithAbility(weaponRow.weapon_id, level, forgingLevel: 1, limitBreakLevel: 0);
        own.UnitDataList!.Add(unit);
        own.WeaponDataList!.Add(weapon);
        var deck = own.DeckDataList!.Find(each => each.deck_number == UserData.CurrentDeckNumber)!;
        (deck.main_user_unit_id, deck.main_user_weapon_id) = (unit.user_unit_id, weapon.user_weapon_id);
        own.CacheClientUnitData(isSafe: true);
        own.CacheClientWeaponData(isSafe: true);
        own.CacheClientDeckData(isSafe: false);
    }

    private static bool IsOfAllKinds(MasterWeaponData weapon) => MasterData.Weapon.Values
        .Where(other => other.rarity_id == weapon.rarity_id && other.attribute_id == weapon.attribute_id)
        .DistinctBy(other => other.weapon_type_id).Count() == Enum.GetValues<WeaponType>().Length;

    /// <summary>The player is in control of a battle.</summary>
    public static bool IsFighting =>
        BigBattleManager.Validation() && BigBattleManager.Instance.bigBattleStatus == BigBattleManager.BigBattleStatus.BATTLE;
}
