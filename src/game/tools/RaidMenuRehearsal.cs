/*
 * Builds made-up raid data on the client and hands it to the menu and result screens. Show either
 * rewrites the loaded areas and rebuilds the area wheel, or makes a result with RichResult and
 * gives it to the result screen or the member list. The wheel and the member list must already be
 * on screen, while the result screen is opened here. The player's data has to be loaded before.
 */
using ONYR.UI.Scenes.BigBattleResult;

namespace ONYR.Tools;

/// <summary>Fills the screens before and after a raid with more than a new player meets. The server hears nothing of it.</summary>
public static class RaidMenuRehearsal
{
    /// <summary>
    /// The last three are values of goods_type_id. They decide which master table a goods_id is
    /// taken from below; the coin rewards carry none.
    /// </summary>
    private const int Stage = 10010130, Weapon = 2, Coin = 4, Material = 5;

    /// <summary>"bonuses" is for the wheel of areas, all others for the result's scene.</summary>
    public static void Show(string moment)
    {
        switch (moment)
        {
            case "bonuses": GiveBonuses(); break;
            // Run by the common UI because no scene change touches it, so the routine survives the
            // transition it starts.
            case "rich": CommonUI.Instance.StartRoutine(Play(RichResult())); break;
            case "won" or "lost":
                // Both moments show the same members; only isLose differs.
                var members = BigBattleMemberListScreenParameter.Of(RichResult(), roomId: 1, count: 1, isLose: moment == "lost");
                OnScreen<BigBattleMemberListScreenController>().Setup(members);
                break;
            default: throw new ArgumentException("The moments are: bonuses, rich, won, lost.");
        }
    }

    /// <summary>A full party's first win, with more rewards than boxes, a new weapon, several ranks and a new story.</summary>
    public static GetBigBattleResultResponseData RichResult()
    {
        var own = UserData.Player.Status ?? throw new InvalidOperationException("The player isn't loaded yet.");
        // The seat, counted from 0, drives each member's values. Seat 0 has the player's own id
        // and name; seats 0 to 3 get ranks 3, 17, 31 and 45, and points 12840, 6420, 4280 and
        // 3210. Units are taken at positions 0, 5, 10 and 15, so the master needs at least 16.
        string[] names = [own.name, "あかね", "名前がとても長い武者", "げん"];
        // One weapon and up to 17 materials make at most 18 rewards. The missions are given in the
        // order 3, 1, 2, not sorted by field.
        return new()
        {
            big_battle_stage_id = Stage,
            clear_time = 254,
            clear_time_record_update_flag = true,
            grade = 2,
            mission_result_data = [.. ((int[])[3, 1, 2]).Select(field =>
                new BigBattleResultMissionResultData { battle_field_number = field, mission_grade = field })],
            user_data = new()
            {
                experience_value = own.experience_value,
                receive_experience_value = 520,
                total_get_money = 12400,
                total_get_soul = 3860,
            },
            reward_data =
            [
                new() { goods_type_id = Weapon, goods_id = MasterData.Weapon.Keys.Last(), amount = 1, new_flag = true },
                .. MasterData.MaterialItem.Keys.Take(17).Select(id =>
                    new BigBattleResultRewardData { goods_type_id = Material, goods_id = id, amount = id % 7 + 1 }),
            ],
            big_battle_stage_first_clear_reward_data = [new() { goods_type_id = Coin, amount = 50 }],
            first_meeting_reward_data =
                new() { goods_type_id = Coin, amount = 15, first_meeting_number = 3, first_meeting_remaining_number = 47 },
            release_big_battle_story_id = 2,
            room_member_data = [.. names.Select((name, seat) => new BigBattleResultRoomMemberData
            {
                user_id = own.user_id + seat, user_name = name, unit_id = MasterData.Unit.Keys.ElementAt(seat * 5), rank = 3 + seat * 14,
                friend_status = Math.Max(0, seat - 1), assessment_point = 12840 / (seat + 1),
            })],
        };
    }

    /// <summary>
    /// Takes the first match and throws when there is none, so a moment asked for on the wrong
    /// screen names the one it needs.
    /// </summary>
    private static T OnScreen<T>() where T : Component =>
        World.Current.Scenes.Find<T>() is [var found, ..]
            ? found
            : throw new InvalidOperationException($"There is no {typeof(T).Name} now.");

    private static IEnumerator Play(GetBigBattleResultResponseData result)
    {
        // A result's screen plays only once.
        foreach (var used in World.Current.Scenes.Find<BigBattleResultScreen>(includeInactive: true)) used.SceneObject.DestroyNow();
        NavigationHelper.GoToScreen<BigBattleResultScreen>(
            new BigBattleResultScreenParameter { resultData = result, bigBattleRoomId = 1, isEnableFade = true, isEnableTips = false });
        // One frame passes before the first look, so that a transition which hasn't begun yet
        // isn't taken for a finished one. The production starts only once the new screen is the
        // current one.
        yield return null;
        while (NavigationHelper.IsTransition()) yield return null;
        ((BigBattleResultScreen)NavigationHelper.GetCurrentScreen()!).StartProduction();
    }

    private static void GiveBonuses()
    {
        // The loaded areas themselves are changed, so the made-up values stay in UserData until
        // something replaces them.
        foreach (var (place, area) in UserData.BigBattleAreaList.Index())
        {
            area.remaining_time = 3000;
            // Each area skips two more conditions than the one before: with ten in the master, the
            // areas get 10, 8, 6 and so on, down to none.
            area.big_battle_stage_condition = [.. MasterData.BigBattleCondition.Keys.Skip(place * 2).Select(id =>
                new UserBigBattleStageConditionData { big_battle_condition_id = id, remaining_time = 95 })];
        }
        var wheel = OnScreen<BigBattleMenuAreaSelectScrollView>();
        // The old entries go first, so that the wheel is built anew from the changed areas.
        wheel.ReleaseList();
        // The random match is no area of the player's, so its entry is made here and put in front.
        wheel.CreateList([new() { big_battle_area_id = BigBattleMenuConst.RANDOM_MATCH_ID }, .. UserData.BigBattleAreaList]);
        wheel.JumpTo(BigBattleMenuConst.AREA_LIST_OFFSET);
    }
}
