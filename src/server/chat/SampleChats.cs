namespace ONYR.Server.Chat;

/// <summary>
/// Gives a player friends and a group that is as full of messages as a room can be, for those who want to see long lists.
/// </summary>
internal static class SampleChats
{
    private static readonly string[] lines =
    [
        "今夜、関に出ませんか？", "行きます！", "盾役が足りないので、槍の武将で来られる人がいたら助かります。回復はこちらで引き受けます。", "了解", "",
        "I'll bring my bow, see you at the gate!", "昨日の朱鬼、あと少しでしたね。", "", "おにぎりを持っていきます", "[ff0000]赤く[-]はなりません",
    ];

    public static void Furnish(Store store, int player)
    {
        var (friends, rooms) = (new Friends(store, player), new ChatRooms(store, player));
        // Who has asked already goes on waiting for an answer.
        foreach (var neighbour in Profiles.Neighbours.Where(neighbour => !friends.WasAskedBy(neighbour))) friends.Ask(neighbour);
        int[] speakers = [player, .. Profiles.Neighbours.Take(4)];
        var room = rooms.CreateGroup("夜ふかし組", iconId: 7);
        rooms.Admit(room, speakers[1..]);
        int[] stamps = [.. MasterData.Stamp.Values.Where(row => row.action_type == (int)StampActionType.OTHER).Select(row => row.stamp_id)];
        for (var i = 0; i < ChatRooms.MessagesKept; i++)
        {
            var text = lines[i % lines.Length];
            new ChatRooms(store, speakers[i * 3 % speakers.Length]).Say(
                room, new() { chat_message_text = text, stamp_id = text == "" ? stamps[i % stamps.Length] : 0 });
        }
    }
}
