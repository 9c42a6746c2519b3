using System.Linq;
using Engine.Extensions;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.Tests.Home;
using ONYR.Tools;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattleRoom;

namespace ONYR.Tests.Wander;

/// <summary>Where a random game begins: in turn at the title, in every menu, in a waiting room and in a fight.</summary>
internal static class Beginning
{
    private const string Title = "the title", NewPlayer = "the home's guides", Room = "a waiting room", Fight = "a fight";

    /// <summary>What to touch on the way from the home, if it isn't one of the above.</summary>
    private static readonly string[] places =
    [
        Title, NewPlayer, "", Room, Fight, "text お知らせ", "text プレゼント", "text チャレンジ", "text 交換所", "text 参戦要請", "text ＋", "object OpenChat",
        "text 編成", "text 編成, text 武将変更", "text ガチャ", "text 強化, text 稽古部屋", "text 強化, text 武器工房",
        "text 強化, text 武器工房, text 一覧・売却", "text 出陣, text 合戦場", "text 出陣, text パスワード参戦", Room, Fight,
        "text メニュー, text プロフィール", "text メニュー, text 設定", "text メニュー, text フレンド", "text メニュー, text ヘルプ",
        "text メニュー, text 道具", "text メニュー, text お問い合わせ", "text メニュー, text 辞典", "text メニュー, text データ引継ぎ",
    ];

    /// <summary>What he has: nothing, enough for everything, or so much that nothing more fits.</summary>
    private static readonly string[][] purses = [["poor"], ["veterans", "wealthy"], ["full"]];

    public static string Reach(HomeGame game, int seed)
    {
        var place = places[seed % places.Length];
        // Whoever begins at the same place in a later round has another purse.
        var purse = purses[(seed + seed / places.Length) % purses.Length];
        foreach (var service in (string[])["no-tutorial", .. purse, "sociable", "victors"]) game.Server.To(service);
        if (place == Title) return place;
        game.World.WithSounds();
        game.ComeHome(knowsHome: place != NewPlayer);
        if (place == Room || place == Fight) EnterRoom(game, setsOut: place == Fight);
        else if (place != NewPlayer)
            foreach (var thing in place.Split(", ").Where(thing => thing.Length > 0)) game.Do("tap " + thing);
        return place.Length == 0 ? "the home" : place;
    }

    private static void EnterRoom(HomeGame game, bool setsOut)
    {
        var entry = new RoomEntryParameter { EntryStatus = RoomEntryStatus.CREATE, StageId = Raids.RaidGame.BurningStreet };
        CommonUI.Instance.StartRoutine(RoomEntryTask.Create(entry, CommonUI.Instance.SceneObject));
        game.Do("tap text 閉じる");
        if (!setsOut) return;
        foreach (var command in (string[])["tap text 準備完了", "until text 1人で出陣します", "tap object Two"]) game.Do(command);
        game.World.Until(() => RaidRehearsal.IsFighting, "the fight", seconds: 60);
    }
}
