/*
 * Loads one tool scene after the other and presses random buttons and moves all sliders for 120
 * rounds, with few frames between them. It then leaves for the boot scene and checks that clock
 * speed and frame rate are back at their usual values.
 */
using ONYR.Tests.Home;
using ONYR.Tools;
using Xunit;

namespace ONYR.Tests;

public sealed class ToolSceneTests
{
    /// <summary>The others clear caches, leave for the title or write files.</summary>
    [Theory]
    [InlineData("BattleCharacterEditScene")]
    [InlineData("BattleBurdenScene")]
    [InlineData("SkeletalCharacterViewerScene")]
    [InlineData("SpectacleEditScene")]
    [InlineData("FrontEffectEditScene")]
    [InlineData("Gallery")]
    [InlineData("Windows")]
    [InlineData("Characters")]
    [InlineData("BattleParts")]
    [InlineData("RosterParts")]
    [InlineData("StoryParts")]
    [InlineData("WorkshopParts")]
    [InlineData("ProductionParts")]
    public void AnythingMayBePressedAtAnyMoment_AndTheSceneTakesItsSettingsAlong(string scene)
    {
        using var game = DeveloperGame.Start(scene);
        // Sounds are missing where no server gives them.
        game.World.Allow("Sound");
        game.World.Frames(2);
        game.World.Until(() => All<ToolStartup>().All(startup => startup.IsFinished), "the start", seconds: 60);
        // The fixed seed repeats the same choices, so a failure can be followed again.
        var random = new Random(1);
        for (var i = 0; i < 120; i++)
        {
            // Looked up anew in each round, because a press may add, remove or disable buttons.
            var buttons = All<Button>().Where(button => button.Enabled).ToArray();
            if (buttons.Length > 0) random.GetItems(buttons, 1)[0].Clicked.Raise();
            foreach (var slider in All<Slider>()) slider.Value = random.NextSingle();
            // The upper bound is exclusive, which gives 1 to 19 frames.
            game.World.Frames(random.Next(1, 20));
        }
        World.Current.Scenes.Load("BootStrapScene");
        game.World.Frames(2);
        Assert.Equal((1, OnyrSetting.INIT_FPS), (Clock.Scale, Clock.TargetFrameRate));
    }

    private static List<T> All<T>() where T : class => World.Current.Scenes.Find<T>();
}
