namespace ONYR.Tools;

/// <summary>Gives a tool scene's screens something to go back to.</summary>
public sealed class BlankScreen : ScreenBase
{
    protected override Task? OnScreenActive(ScreenParameter? parameter) => null;
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;
}
