/*
 * Checks two small controls of the Myroom screens: tabs that switch between views, and a chooser
 * for the amount of an item. Both are built bare in a headless world, get the parts they need
 * assigned by hand before Setup, and are then worked through their click methods.
 */
using System;
using System.Linq;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Item;
using Xunit;

namespace ONYR.Tests;

public sealed class DisplaySwitchTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(false, "off_kyoka_left off_kyoka_center on_kyoka_right")]
    [InlineData(true, "off_kyoka_left off_kyoka_center on_kyoka_left")]
    public void TabsShowOneViewAndComeBackWithIt(bool isFlip, string frames)
    {
        var tabs = world.Make<DisplaySwitchingCtr>();
        (tabs.ItemGrid, tabs.IsFlip, tabs.SwitchingItemList) = (tabs.AddComponent<Grid>(), isFlip, [new("A"), null, new("C")]);
        tabs.PreserveSwitchItems = [.. Enumerable.Range(0, 3).Select(_ => world.Make<DisplaySwitchingItem>())];
        foreach (var button in tabs.PreserveSwitchItems) button.ButtonSprite = button.AddComponent<Sprite>();
        tabs.Setup();
        // The third tab is chosen and the control is then hidden and shown, which must not lead
        // back to the first. IsFlip alters only the frame of the chosen button, from
        // on_kyoka_right to on_kyoka_left.
        tabs.PreserveSwitchItems[2].OnClickButton();
        tabs.IsActive = false;
        tabs.IsActive = true;
        Assert.Equal((false, true), (tabs.SwitchingItemList[0]!.ActiveSelf, tabs.SwitchingItemList[2]!.ActiveSelf));
        Assert.Equal(frames, string.Join(' ',
            tabs.PreserveSwitchItems.Select(button => button.ButtonSprite.SpriteName["btnbase_".Length..])));
    }

    [Theory]
    [InlineData(3, "2 3 3")]
    [InlineData(1, "1 1 1")]
    public void TheAmountOfAnItemGoesFromOneToAll(int owned, string amounts)
    {
        var chooser = world.Make<ItemAmountSliderController>();
        chooser.Slider = chooser.AddComponent<Slider>();
        chooser.Setup(new() { amount = owned });
        // Each round clicks plus, steps a frame and reads the amount. With 3 owned it goes from 1
        // to 2, then 3, and stays at 3; with 1 owned it can't move.
        Assert.Equal(amounts, string.Join(' ', Enumerable.Range(0, 3).Select(_ =>
        {
            chooser.OnClickPlusButton();
            world.Frames();
            return chooser.UseAmount;
        })));
    }
}
