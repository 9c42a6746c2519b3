/*
 * Reads an account's goods from the server's store and works out what they must be after one more
 * won raid. Of takes the stored amounts at that moment, and With adds a battle result to them
 * without touching the store. A purse read before a raid, put through With, can so be compared by
 * value with one read afterwards.
 */
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.BigBattleMenu.Response;
using ONYR.Server;
using ONYR.Server.Raids;
using ONYR.UI.Scenes.BigBattleResult.Common;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>What the server has of an account's goods that every win adds to.</summary>
public sealed record Purse(int User, int Experience, int Money, int Soul, int Coins, int Clears)
{
    public static Purse Of(GameServer server, int user) => server.With(store =>
    {
        var status = store.Find<UserPlayerStatus>(user)!;
        return new Purse(user, status.experience_value, status.money, status.soul, status.coin_data!.Amount,
            store.All<StageProgress>(user).Sum(stage => stage.Clears));
    });

    /// <summary>Needs the tables of a running world.</summary>
    public Purse With(GetBigBattleResultResponseData result)
    {
        // Money and soul come both as totals in user_data and as reward rows, while coins come
        // only as rows.
        BigBattleResultRewardData[] extras =
            [.. result.reward_data!, .. result.big_battle_stage_first_clear_reward_data!, result.first_meeting_reward_data!];
        var won = result.user_data!;
        return new(User, Experience + won.receive_experience_value, Money + won.total_get_money + Sum(GoodsTypeKind.MONEY),
            Soul + won.total_get_soul + Sum(GoodsTypeKind.SOUL), Coins + Sum(GoodsTypeKind.COIN), Clears + 1);

        // Adds up the rows of one kind. A goods type without a master row has no kind and counts
        // for nothing.
        int Sum(GoodsTypeKind kind) =>
            extras.Where(one => MasterData.GetGoodsTypeDefine(one.goods_type_id)?.Kind == kind).Sum(one => one.amount);
    }
}
