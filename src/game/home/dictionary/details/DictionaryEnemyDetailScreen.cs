/*
 * Shows one enemy, chosen by the caller through the parameter. The screen loads the background and
 * leaves the content, and what the back key does, to its controller; both are released when it
 * goes inactive.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Screen;

public sealed class DictionaryEnemyDetailScreenParameter : MyroomScreenParameter
{
    public required MasterEnemyData masterEnemyData { get; init; }
}

public sealed class DictionaryEnemyDetailScreen : MyroomScreenBase
{
    [Authored] private DictionaryEnemyDetailScreenController Controller { get; set; } = null!;
    [Authored] private TextureLoader BackgroundTexture { get; set; } = null!;

    /// <summary>
    /// Needs a DictionaryEnemyDetailScreenParameter: another type fails the cast, and null fails in
    /// the controller's Setup.
    /// </summary>
    protected override Task? OnScreenActive(ScreenParameter? parameter) => WhenAllTask(
        base.OnScreenActive(parameter)!,
        Controller.Setup((DictionaryEnemyDetailScreenParameter)parameter!),
        new Task(BackgroundTexture.LoadAsync(ImageResourceSetting.DictionaryResource.GetBackgroundImageName())));

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        Controller.Release();
        BackgroundTexture.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override bool OnBackKey()
    {
        Controller.OnBackKey();
        return false;
    }
}
