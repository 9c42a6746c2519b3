using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.UI.Common.Window;
using Xunit;

namespace ONYR.Tests;

public sealed class GuideTests : IDisposable
{
    private readonly GameScreens game = new();
    private readonly List<string> told = [];

    public void Dispose() => game.Dispose();

    private static T Make<T>(string template) where T : Component =>
        BuiltIn.Load<SceneObject>(template)!.Instantiate(ONYR.UI.Common.Base.CommonUI.WindowRootTransform).GetComponent<T>()!;

    private static string Shown(Component window, params string[] names) => string.Join(' ', names.Where(name => window.SceneObject.Find(name)!.ActiveInHierarchy));

    [Fact]
    public void TheGuideTurnsItsPagesAndGivesTheVoicesBack()
    {
        MasterData.TutorialGuide = Guides((2, 2), (3, 3));
        var window = Make<TutorialGuideWindow>("Window/TutorialGuideWindow");
        OnyrSound.Instance.VoiceVolume = 0.8f;
        game.Do(window.OpenAsync(new TutorialGuideWindowParameter { tutorialMasterDatas = [Tutorial(2), Tutorial(3)], onClickOkButton = () => told.Add("ok") }));
        Assert.Equal(0, OnyrSound.Instance.VoiceVolume);
        Assert.Equal("Next Guide/Arrows/Right", Buttons());
        for (var i = 0; i < 4; i++) window.OnClickNextButton();
        Assert.Equal("Ok Guide/Arrows/Left", Buttons());
        window.OnClickOkButton();
        game.World.Until(() => !window.IsActive, "the closed guide");
        Assert.Equal(["ok"], told);
        Assert.Equal(0.8f, OnyrSound.Instance.VoiceVolume);
        game.AssertFree();

        string Buttons() => Shown(window, "Next", "Ok", "Guide/Arrows/Left", "Guide/Arrows/Right");
    }

    private static MasterTutorialData Tutorial(int group) => new() { tutorial_id = group, tutorial_guide_group_id = group };

    /// <summary>So many pages for each group.</summary>
    private static MasterDataList<int, MasterTutorialGuideData> Guides(params (int Group, int Pages)[] groups)
    {
        var list = new MasterDataList<int, MasterTutorialGuideData>(8);
        foreach (var (group, pages) in groups)
            for (var i = 0; i < pages; i++) list.Add(group * 10 + i, new() { tutorial_guide_id = group * 10 + i, group_id = group, guide_text = "text" });
        return list;
    }
}
