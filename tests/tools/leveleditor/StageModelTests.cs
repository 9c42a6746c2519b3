/*
 * Checks what the editor's models do with their data: how ids are given, how ranges and gimmicks
 * keep their values, and how linked objects change one another. Some tests call LevelEditor
 * directly, and the others open a fixture stage on an EditorDesk and answer inspector rows for the
 * selected model. The desk comes first in both cases, because its constructor instantiates the
 * editor's scene object. Expected values are read from the models' data, mostly without saving.
 */
using ONYR.Tool.LevelEditor;
using Xunit;
using static ONYR.Tests.EditorDesk;

namespace ONYR.Tests;

public sealed class StageModelTests : IDisposable
{
    private readonly EditorDesk desk = new();

    /// <summary>
    /// Looked up at each use, because the desk of each test instantiates an editor of its own.
    /// </summary>
    private static LevelEditor Editor => LevelEditor.Instance;

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// A stage without a base counts up from int.MinValue, and one with a base counts down from
    /// int.MaxValue. Subtracting first and multiplying by step turns both into distances from zero:
    /// int.MaxValue - 2 gives 2.
    /// </summary>
    [Theory]
    [InlineData("", int.MinValue, 1)]
    [InlineData(Street, int.MaxValue, -1)]
    public void IdsCountFromTheEndOfTheirRangeAndACopyGetsItsOwn(string baseName, int first, int step)
    {
        var stage = Editor.CreateStage(new StageData(5) { baseDataName = baseName });
        var field = Editor.AddBattleFieldBaseToStage(stage.SceneObject, new(0, "field"));
        // The first two share an id, as a copy does with its model, and the third has one far
        // outside the range.
        EnemyData[] enemies = [new() { uniqueId = first + step }, new() { uniqueId = first + step }, new() { uniqueId = 7 * step }];
        foreach (var enemy in enemies) Editor.AddObject(field.GetRoot(StageObjectType.ENEMY), enemy, isInit: true);
        // The second round must give the same ids, or saving alone would shift them. Distance 1 is
        // already taken by an enemy, so the model before it gets 2.
        for (var saves = 0; saves < 2; saves++)
        {
            Editor.UpdateStageData();
            Assert.Equal([0, 2, 1, 3, 4, 5, 6, 7], stage.CollectObjectModels().Select(model => (model.UniqueId - first) * step));
        }
    }

    [Fact]
    public void AnElementWithoutABodyIsToldAndLeftOut()
    {
        // The name has no terrain, so what comes back doesn't exist, and a single message tells
        // why.
        var messages = PassLog.Collect(() => Assert.False(Editor.AddObject(null, new TerrainObjectData("moon"), false).Exists()));
        Assert.StartsWith("テレイン「moon」は認識されていません", Assert.Single(messages).Text);
    }

    [Fact]
    public void ARangeKeepsItsCellsThroughSavesAndDrawsThem()
    {
        var range = desk.Open(Street).Tree.Stage.GetComponentsInChildren<RangeModel>().First(one => one.Kind == RangeKind.BATTLE);
        var grid = range.GetComponent<GridDrawer>()!;
        (grid.gridSize, grid.horizontalSize, grid.verticalSize, grid.face) = (0.3f, 5, 1, GridDrawer.Face.XY);
        // UpdateData takes the grid into the data and SetData brings it back, so a value lost on
        // either way shows below.
        range.UpdateData();
        range.SetData(range.data);
        desk.World.Frames(2);
        // Five cells side by side need six lines and one row needs two. The grid lies around its
        // middle, so it starts at -5 * 0.3 / 2 = -0.75 and -0.3 / 2 = -0.15.
        Assert.Equal((5, 1, 6 + 2), (grid.horizontalSize, grid.verticalSize, grid.mesh.Count));
        Assert.True(Maths.Same(new(-0.75f, -0.15f, 0), grid.mesh[0].Start));
    }

    [Fact]
    public void AGimmickKeepsValuesOfItsOwnUntilAPatternIsPicked()
    {
        // One point off, so the values fit no pattern and the mortar counts as having its own,
        // while leftGun still follows one.
        desk.Change(Castle, "gimmickHp: 6000", "gimmickHp: 6001");
        var editing = desk.Open(Castle);
        var mortar = desk.Model<BigCannonGimmickModel>("mortar");
        Assert.Equal((false, true), (mortar.FollowsPattern, desk.Model<ActionGimmickModel>("leftGun").FollowsPattern));
        Assert.Equal(6001, mortar.data.gimmickStatus.gimmickHp);
        editing.Selected = mortar;
        desk.Enter("パターンを使う", true);
        desk.Enter("パターン", "臼砲");
        desk.Enter("パターンのランク", "中級");
        Assert.Equal(3800, mortar.data.gimmickStatus.gimmickHp);
        // Typing after the pattern was picked changes this value alone; the offense stays at 490.
        desk.Enter("HP", "10");
        Assert.Equal((10, 490), (mortar.data.gimmickStatus.gimmickHp, mortar.data.gimmickStatus.gimmickOffense));
    }

    [Fact]
    public void AnElectricPairStrikesBetweenItsTraps()
    {
        var editing = desk.Open(Castle);
        // The second Put leaves sub selected, so main is selected again before the answers.
        var (main, sub) = (Put("雷太鼓"), Put("雷太鼓"));
        (main.Transform.Position, sub.Transform.Position, editing.Selected) = (new(0, 0, 9), Vector3.Zero, main);
        desk.Enter("サブギミック", sub);
        // The length moves main from 9 to 6, with sub staying at 0. The strike then occurs
        // halfway, at 3, and is turned along the line between them.
        desk.Enter("電撃の長さ", "6m");
        Assert.Equal((6, 3, sub.UniqueId, "ef_gimmick_012_01_oc", true),
            (main.data.position.Z, main.data.occurPosition.Z, main.data.subGimmickUniqueID, main.data.occurObjectName,
                sub.data.isSubGimmick));
        Assert.Equal(90, main.data.occurAngle, 0.01f);

        // Each other trap works as it is put, too.
        Assert.Equal(["", "", "shot_gimmick_scent", "shot_gimmick_rockfall"],
            new[] { "竹槍", "虎ばさみ", "香炉", "落石" }.Select(trap => Put(trap).data.occurObjectName));
        Assert.Empty(desk.Errors);

        ActionGimmickModel Put(string label) => (ActionGimmickModel)desk.Put("ギミック", label);
    }

    [Fact]
    public void TheFanThatLinksLastTakesTheFloorOver()
    {
        var editing = desk.Open(Bamboo);
        var (near, wind) = (desk.Model<FanGimmickModel>("nearFan"), desk.Model<FloorGimmickModel>("nearWind"));
        editing.Selected = desk.Model("farFan");
        // A floor has one fan at a time: linking it here sets nearFan's link to zero, which is
        // then told as a fault of nearFan.
        desk.Enter("動かす床", wind);
        desk.Enter("押す速さ", "5");
        Assert.Equal((5, 0), (wind.data.travelSpeed, near.data.relationFloorGimmickUniqueID));
        Assert.Contains(editing.Messages, message => message.About == near.SceneObject && message.Text.Contains("関連する床ギミック"));
        // Zero is passed on to the floor like any other speed, and doesn't leave the former 5
        // there.
        desk.Enter("押す速さ", "0");
        Assert.Equal(0, wind.data.travelSpeed);
    }

    [Theory]
    [InlineData(Bamboo, "nearWind", true)]
    [InlineData(Street, "embers.1", false)]
    public void OnlyAFloorThatMovesHasASpeed(string stage, string floor, bool moves)
    {
        var editing = desk.Open(stage);
        editing.Selected = desk.Model(floor);
        // The row is missing altogether for a floor that stands still, rather than shown with a
        // zero.
        Assert.Equal(moves, new Inspector(editing, desk.Palette, desk).Rows().Exists(row => row.Cells[0].Text == "流れる速さ"));
    }

    [Fact]
    public void AnAreaIsATriggerOnlyWhileAnEventNamesIt()
    {
        var editing = desk.Open(Street);
        var area = (ColliderModel)desk.Put("位置", "エリア");
        Assert.False(area.data.isTrigger);
        editing.Selected = desk.Model("more");
        desk.Enter("きっかけ", "エリアに入る");
        desk.Enter("起こすもの", area);
        Assert.True(area.data.isTrigger);
        // Deletes the event, which is still selected. Nothing else names the area or the swallows,
        // so the one stops being a trigger and the others are no longer hidden.
        editing.Delete();
        Assert.False(area.data.isTrigger || desk.Model("swallows.1").ElementData.isAppearanceObject);
    }

    [Fact]
    public void LandingPointsAndGuidePagesAreEditedOneByOne()
    {
        // The closing quotes take twelve spaces off each line, which leaves the six that rest had,
        // so the new event becomes its neighbour.
        desk.Change(Castle, "      rest:", """
                  basics: { DisplayGuidePopUp: [{ pageValue: 1, titelName: 走る }, { pageValue: 2, titelName: 斬る }] }
                  rest:
            """);
        var editing = desk.Open(Castle);
        // Index 1 is the second landing point: z goes from 3 to 4, and the other points must stay.
        desk.Model<BigCannonEventModel>("shelling").targetPointArray[1]!.Transform.Position += Vector3.UnitZ;
        editing.Commit();
        Assert.Contains("[[0, 0], [-4, 4], [4, 3], [-4, -4]", editing.Document.Text);

        var guide = desk.Model<DisplayGuidePopUpEventModel>("basics");
        editing.Selected = guide;
        // A higher count adds an empty page numbered 3 and keeps the first two. The row labelled 2
        // then changes the format of that page only.
        desk.Enter("ページ", "3");
        desk.Enter("2", "一枚絵");
        Assert.Equal([(1, 0, "走る"), (2, 1, "斬る"), (3, 0, "")],
            guide.data.popupArray.Select(page => (page.pageValue, (int)page.formatType, page.titelName)));
    }
}
