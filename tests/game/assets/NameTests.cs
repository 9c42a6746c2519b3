/*
 * Pins down the names that the code builds from ids, codes and enum values for textures, sprites,
 * effects, materials, movies and texts. Content is looked up by these strings, so a changed format
 * would leave a picture or a text unfound without any error from the compiler. One test goes
 * through a table of pairs, the wanted name first and the made one second, and the other covers a
 * name that is drawn by chance. An empty string in the table stands for a value that has no name,
 * and callers get it instead of an exception.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Battle.Combat;
using ONYR.Battle.Stage;
using ONYR.Config;
using ONYR.Data.Code;
using ONYR.Testing;
using Xunit;
using static ONYR.Config.ImageResourceSetting;

namespace ONYR.Tests;

/// <summary>Content is made for these names. That each has a picture is checked with the content.</summary>
public sealed class NameTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Assert.All goes through the whole table and reports all pairs that differ. Ids are padded or
    /// shifted: 1001 becomes a00001001, stamp 7 becomes 10007, and banner 100101010 loses its last
    /// three digits. Materials are renamed in place: attribute 2 turns m_401_305 into m_401_205,
    /// state 0 also turns 401 into 400, and a name without this pattern comes back unchanged. The
    /// speeds are taken at the edges, as 10 is still 普通 and 9.99 is not. Units and weapons differ
    /// at attribute 6, where the unit has no name and the weapon has that of none.
    /// </summary>
    [Fact]
    public void NamesAreMadeOfIdsAndCodes() => Assert.All(new (string Expected, string Made)[]
    {
        ("a00001001_2", Unit.GetUnitLargeTextureName(1001, 2)),
        ("thumb_chara_battle_1001_3", Unit.GetUnitBattleThumbTextureName(1001, FacialExpressionType.ANGER)),
        ("", Unit.GetUnitAttributeKindSpriteName(6)),
        ("icon_01none", Unit.GetUnitAttributeKindSpriteName(0)),
        ("icon_01dark", Unit.GetUnitAttributeKindSpriteName(5)),
        ("icon_01none", Weapon.GetAttributeIconName(6)),
        ("icon_01", Weapon.GetAttributeIconName(7)),
        ("icon_weapon_proper_e", Weapon.GetMysteriesIncreaseGradeSpriteName(5)),
        ("icon_weapon_proper_", Weapon.GetMysteriesIncreaseGradeSpriteName(0)),
        ("btnbase_center_g", ImageResourceSetting.Common.GetTabButtonBaseName(true, TabPositionType.CENTER, false)),
        ("btnbase_off_leftright", ImageResourceSetting.Common.GetTabButtonBaseName(false)),
        ("btntxt_on_enemy", DictionaryResource.GetTabEnemyUnitSpriteName(true)["text"]),
        ("stamp_10007", ImageResourceSetting.Battle.GetStampTextureName(7)),
        ("", ImageResourceSetting.Battle.GetHitTextName(4, true)),
        ("icon_status_barrier_division", ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.BARRIER_DIVISION_ENEMY)),
        ("icon_dark_barrier_division",
            ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.DARK_ATTRIBUTE_BARRIER_DIVISION)),
        ("icon_fire_attribute_offense_down",
            ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.FIRE_ATTRIBUTE_OFFENSE_DOWN)),
        ("icon_status_autorecovery", ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.AUTO_RECOVERY)),
        ("icon_status_poison", ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.POISON)),
        ("", ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.INVINCIBLE)),
        ("", ImageResourceSetting.Battle.GetStateIconName(StateConsts.CharacterState.ZONE_OFFENSE_DOWN)),
        ("iconspot_protected_object", ImageResourceSetting.Battle.Indicator.GetIndicatorIconName(
            ImageResourceSetting.Battle.Indicator.IconTargetType.PROTECTED_OBJECT)),
        ("icon_treasurebox_r", ImageResourceSetting.Battle.BattleResult.GetTresureBoxTextureName(2)),
        ("baseclass_10001", ImageResourceSetting.Battle.BattleResult.GetRankPlateBaseName(0)),
        ("icon_missionclear4", BigBattle.GetMissionGradeIconSpriteName(0)),
        ("banner_battle_100101", BigBattle.BigBattleAreaSelect.BannerTextureName(100101010)),
        ("", BigBattle.BigBattleAreaSelect.BannerTextureName(0)),
        ("env_cherryblossoms", ResourceSetting.Battle.EnvironmentalEffectName(EnvironmentType.CHERRY_BLOSSOMS)),
        ("gacha_anim_normal_last_ui_004_double_star_3", ResourceSetting.Animation.Outgame.GetGachaProductionLastAcquiredName(3)),
        ("", ResourceSetting.Animation.Ingame.GetWaveEnemyIconEffectName(BattleWaveEnemyIconType.MID_BOSS_RARE)),
        ("GachaContentItem_00000012", ResourceSetting.Template.Outgame.GetGachaContentTemplateName(12)),
        ("m_401_205", ResourceSetting.Material.BossRoom.GetMaterialNameWithAttribute("m_401_305", 2)),
        ("wall m_400_205", ResourceSetting.Material.BossRoom.GetMaterialNameWithStateAndAttribute("wall m_401_305", 0, 2)),
        ("plain", ResourceSetting.Material.BossRoom.GetMaterialNameWithState("plain", 1)),
        ("movie_op_01", ResourceSetting.Movie.GetOpeningMovieName().Split(',')[0]),
        ("movie_op_25", ResourceSetting.Movie.GetOpeningMovieName().Split(',')[24]),
        ("st_000001001", ResourceSetting.Text.GetStageName(1001)),
        ("速い", ResourceSetting.Text.GetMoveSpeedText(12)),
        ("やや速い", ResourceSetting.Text.GetMoveSpeedText(11.5f)),
        ("普通", ResourceSetting.Text.GetMoveSpeedText(10)),
        ("やや遅い", ResourceSetting.Text.GetMoveSpeedText(9.99f)),
        ("遅い", ResourceSetting.Text.GetMoveSpeedText(8)),
        ("大", ResourceSetting.Text.GetMysteriesEffectRangeText(2)),
        ("", ResourceSetting.Text.GetMysteriesEffectRangeText(-1)),
        ("SS", ResourceSetting.Text.GetGradeRankTypeText(GradeRankType.SS)),
        ("", ResourceSetting.Text.GetGradeRankTypeText(0)),
        ("", ResourceSetting.Text.GetGoodsName(99, 1)),
    }, name => Assert.Equal(name.Expected, name.Made));

    /// <summary>
    /// The name for a hit has two variants, and the call picks one of them by chance, so a single
    /// call can't be compared with a fixed string.
    /// </summary>
    [Fact]
    public void HitsAreWrittenInTwoWays()
    {
        var names = new HashSet<string>();
        // The set keeps each name once. If both variants are equally likely, the chance that 100
        // draws miss one of them is 1 in 2 to the power of 99, so the test doesn't fail by bad
        // luck.
        for (var i = 0; i < 100; i++) names.Add(ImageResourceSetting.Battle.GetHitTextName(2, false));
        // A set has no order to rely on, so the names are sorted first. A third variant would fail
        // here just as a missing one would.
        Assert.Equal(["m_lance_01", "m_lance_02"], names.Order());
    }
}
