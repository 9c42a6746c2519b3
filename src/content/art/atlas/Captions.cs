/*
 * Turns tables of sprite names and Japanese texts into Picture values, each with a name, a size
 * and an action that draws on an Ink. Sprites joins two private iterators, Words for the lettering
 * and Bases for the shapes that lie under it, and marks the results as seldom seen. Shouts is a
 * separate entry and doesn't set that mark. Plain lettering goes through Caption, which takes its
 * size from Lettering.Width, while Bases hands its buttons and bars to CommonUi. Sprite names are
 * put together from the table keys, so a changed key is a renamed sprite.
 */
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Atlas;

/// <summary>Words that the game shows as sprites, and the buttons that they lie on.</summary>
public static class Captions
{
    /// <summary>
    /// Grey has the same two colours as the private Grey in CommonUi, so the greyed bases here
    /// match the greyed buttons there only while both are changed together.
    /// </summary>
    private static readonly Tone Green = Palette.Two("#7FA046", "#4E6A2A"), Orange = Palette.Two("#E8964A", "#B04E1E"),
        Grey = Palette.Two("#B9B1A0", "#9E9684");

    /// <summary>The captions of what can't be pressed, like the labels of disabled buttons.</summary>
    private static readonly SKColor Greyed = SKColor.Parse("#4E402E");

    /// <summary>Captions of buttons: white on a coloured one, ink on paper.</summary>
    private static readonly (string Name, string Text)[] Plain =
    [
        ("ok", "OK"), ("cancel", "やめる"), ("decide", "決定"), ("update", "更新"), ("quit", "やめる"), ("close", "閉じる"), ("story", "物語を見る"),
        ("change", "変更"), ("create2", "作成"),
        ("continue_coin", "復活する"), ("receive2", "受け取る"), ("deckchange", "編成変更"), ("friendrequest2", "申請する"), ("gacha", "一回引く"),
        ("gacha_10times", "十連を引く"), ("invite", "招待する"), ("roomopen", "ルームを開く"), ("on", "鳴らす"), ("off", "消音"),
    ];

    /// <summary>Captions of choices: white on the chosen one, ink on the others.</summary>
    private static readonly (string Name, string Text)[] Choices =
    [
        ("select", "選択"), ("buildup", "強化"), ("exchange", "交換"), ("timelimit", "期限あり"), ("notimelimit", "期限なし"), ("story", "物語"),
        ("unit", "武将"), ("enemy", "敵"), ("weapon", "武器"),
        ("rarity", "レアリティ"), ("unitlevel", "レベル"), ("get_order", "入手順"), ("hp", "体力"), ("atk", "攻撃力"), ("def", "防御力"), ("spi", "特殊"),
        ("weapontype_order", "武器種順"), ("syllabaryorder", "50音順"),
        ("attribute_order", "属性"), ("favorite", "お気に入り"), ("sellamount", "売値"), ("rank", "ランク"), ("lastlogin", "ログイン"),
        ("totalpower", "総合力"), ("role", "役割"), ("weaponlevel", "レベル"), ("unread", "未読"),
        ("descending_order", "降順"), ("ascending_order", "昇順"),
    ];

    /// <summary>
    /// Name is the whole sprite name here, without the btntxt_ prefix that Words puts before the
    /// names in the other tables. Colour is the key that Palette.Named looks up when the plate is
    /// drawn.
    /// </summary>
    private static readonly (string Name, string Text, string Colour)[] Notes =
    [
        ("txt_status_special", "特殊", "violet"), ("txt_physics", "物理", "lacquer"), ("txt_new02", "新", "lacquer"),
        ("txt_approvalpend", "承認待ち", "indigo"), ("txt_friend", "フレンド", "lacquer"), ("txt_requesting", "申請中", "moss"),
        ("txt_nextgift", "次の贈り物", "indigo"), ("txt_thisgift", "今日の贈り物", "lacquer"),
    ];

    /// <summary>
    /// The index plus one becomes the number in the sprite name, so the order counts: 一 at index 0
    /// makes txt_set1 and txt_battle_field_1.
    /// </summary>
    private static readonly string[] Numerals = ["一", "二", "三", "四", "五", "六", "七", "八", "九", "十"];

    /// <summary>
    /// The collection expression runs both iterators to their end at once, so the caller gets a
    /// finished collection and not a lazy sequence.
    /// </summary>
    public static IEnumerable<Picture> Sprites() => [.. Words().Concat(Bases()).Select(sprite => sprite with { IsSeldomSeen = true })];

    private static IEnumerable<Picture> Words()
    {
        foreach (var (name, text) in Plain)
        {
            // The ways back and the mute switch stand on paper, taking a reward on gold.
            yield return name is "off" or "cancel" or "quit" or "close" or "receive2"
                ? Caption("btntxt_" + name, text, Palette.Ink, null) : Caption("btntxt_" + name, text, Palette.White, Palette.Ink);
            yield return Caption($"btntxt_{name}_g", text, Greyed, null);
        }

        // The loop above makes btntxt_receive2_g from the key receive2, so the greyed name without
        // the 2 needs a line of its own.
        yield return Caption("btntxt_receive_g", "受け取る", Greyed, null);
        foreach (var (name, text) in Choices)
        {
            yield return Caption("btntxt_on_" + name, text, Palette.White, Palette.Ink, 24);
            yield return Caption("btntxt_off_" + name, text, Palette.Ink, null, 24);
            // A name in both tables has its greyed caption from the first loop already. For story
            // that is btntxt_story_g with the longer text at size 28, and without this test a
            // second picture of the same name would follow at 24.
            if (!Array.Exists(Plain, word => word.Name == name))
                yield return Caption($"btntxt_{name}_g", text, Greyed, null, 24);
        }

        // The plate starts at 3 and is 18 wider than the text, so both share one centre. A text 60
        // wide gives a picture of 84, a plate from 3 to 81 and a middle at 42.
        foreach (var (name, text, colour) in Notes)
            yield return new(name, (int)Lettering.Width(text, 20) + 24, 34, i =>
            {
                i.Outline = 2.6f;
                i.Shape(Box(3, 3, Lettering.Width(text, 20) + 18, 27, 8), Palette.Named(colour));
                i.Write(text, Lettering.Width(text, 20) / 2 + 12, 16, 20, Palette.White);
            });
        // Like the other bonuses that an area shows in turn.
        yield return Caption("txt_moneyget", "銭の獲得", Palette.Gold.Top, null, 20);
        yield return Caption("txt_soulget", "墨玉の獲得", Palette.Gold.Top, null, 20);
        for (var n = 0; n < Numerals.Length; n++)
        {
            var number = Numerals[n];
            yield return Caption($"txt_set{n + 1}", $"第{number}編成", Palette.White, Palette.Ink, 28, serif: true);
            yield return Caption($"txt_battle_field_{n + 1}", $"{number}の陣", Palette.Ink, null, 34, serif: true);
        }
    }

    private static IEnumerable<Picture> Bases()
    {
        // The names below split into three parts: 1_s_gn takes the size s, 120 by 60, and the tone
        // gn. Both dictionaries are indexed directly, so a key that is missing here throws while
        // the sequence is read. Each height is above 56, twice the border that Button slices at,
        // which leaves a strip to stretch: 4 for s.
        var sizes = new Dictionary<string, (int, int)> { ["s"] = (120, 60), ["m"] = (176, 68), ["l"] = (240, 80), ["lll"] = (360, 92) };
        var colours = new Dictionary<string, Tone>
        {
            ["rd"] = Palette.Lacquer,
            // Only ways back use it, and those are paper everywhere.
            ["bl"] = Palette.Paper,
            ["gn"] = Green,
            ["wh"] = Palette.Paper,
            ["or"] = Orange,
            ["yw"] = Palette.Gold,
            ["g"] = Grey,
        };
        foreach (var name in (string[])["1_s_gn", "1_s_wh", "1_m_gn", "1_m_wh", "2_m_yw", "2_m_g", "3_m_bl", "1_l_rd", "1_l_bl", "1_l_gn",
            "1_l_g", "1_lll_rd", "1_lll_gn", "1_lll_or", "1_lll_g"])
        {
            var parts = name.Split('_');
            var ((width, height), tone) = (sizes[parts[1]], colours[parts[2]]);
            yield return CommonUi.Button("btnbase" + name, tone, parts[2] is "wh" or "bl" ? Palette.PaperShade : tone.Light(.45f).Top,
                greyed: parts[2] == "g", width: width, height: height);
        }

        foreach (var (place, breadth) in new (string, int)[] { ("leftright", 200), ("center", 200), ("kyoka_left", 160),
            ("kyoka_center", 160), ("kyoka_right", 160) })
            foreach (var (state, tone) in new (string, Tone)[] { ("on", Green), ("off", Palette.Paper) })
                yield return CommonUi.Button($"btnbase_{state}_{place}", tone, tone.Light(.4f).Top, pressed: state == "on",
                    width: breadth, height: 68);
        foreach (var place in (string[])["leftright", "center"])
            yield return CommonUi.Button($"btnbase_{place}_g", Grey, Grey.Light(.25f).Top, greyed: true, width: 200, height: 68);

        // Bar draws into a fixed box of 32 by 18, so both pictures need exactly that size.
        yield return CommonUi.Sliced("gauge_hp", 32, 18, 8, i => CommonUi.Bar(i, Palette.Two("#A4C860", "#648838")));
        yield return CommonUi.Sliced("gauge_experience", 32, 18, 8, i => CommonUi.Bar(i, Palette.Gold));
        foreach (var (name, tone) in new (string, Tone)[] { ("17", Palette.Gold), ("18", Palette.Steel),
            ("19", Palette.Two("#D9A878", "#A06A40")), ("20", Palette.Paper) })
            yield return CommonUi.Sliced("box_pop" + name, 96, 80, 26, i => i.Shape(Box(4, 4, 88, 71, 12), tone));
    }

    /// <summary>What flies off an enemy when a blow lands: one of two characters a weapon, the larger one for a critical hit.</summary>
    public static IEnumerable<Picture> Shouts()
    {
        // Each word has two characters and the range cuts out one: for the sword, n = 1 takes 斬
        // and n = 2 takes 断, as in m_sword_01 at 92 and l_sword_02 at 150. A word of one character
        // would throw at n = 2.
        foreach (var (weapon, words) in ((string, string)[])[("sword", "斬断"), ("lance", "突貫"), ("bow", "射穿")])
            foreach (var large in (bool[])[false, true])
                for (var n = 1; n <= 2; n++)
                {
                    // The drawing action captures word and size, which are new variables in each
                    // round. The loop has a single n, so an action that used n itself could read a
                    // later value.
                    var (word, size) = (words[(n - 1)..n], large ? 150 : 92);
                    yield return new($"{(large ? "l" : "m")}_{weapon}_0{n}", size, size, i =>
                    {
                        i.Hand = new Roughness(size * .02f, size * .12f, 9);
                        if (large) i.Shape(Star(size / 2f, size / 2f, size * .48f, 11, .72f), Palette.Lacquer);
                        i.Write(word, size / 2f, size / 2f, size * .64f, large ? Palette.Gold : Palette.White, serif: true,
                            edge: size * .045f);
                    });
                }
    }

    /// <summary>
    /// The measured width is rounded up and gets 6 of room on either side. Height and middle follow
    /// from the size: 28 gives 39, cut down from 39.2, with the middle at 19.6. Width and Write
    /// must get the same size and serif, or the text would sit off centre.
    /// </summary>
    private static Picture Caption(string name, string text, SKColor colour, SKColor? edge, float size = 28, bool serif = false)
        => new(name, (int)MathF.Ceiling(Lettering.Width(text, size, serif)) + 12, (int)(size * 1.4f), i =>
        {
            i.Hand = default;
            // Without an edge colour the edge is 0 wide. With one, its alpha becomes 150 behind an
            // opaque text colour and 90 behind a translucent one.
            i.Write(text, Lettering.Width(text, size, serif) / 2 + 6, size * .7f, size, colour, serif, edge == null ? 0 : 2.2f,
                edge?.WithAlpha((byte)(colour.Alpha < 255 ? 90 : 150)));
        });
}
