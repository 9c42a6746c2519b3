using System;
using System.IO;
using System.Numerics;
using ONYR.Engine;

var world = new World();
world.Logged += m => Console.Error.WriteLine($"{m.Level}: {m.Text}\n{m.Stack}");
using var entered = world.Enter();
var big = args.Length > 1;
if (GameWindow.Open(world, "Look", big ? 1080 : 540, big ? 1920 : 960, out var problem, isOffscreen: true) is not { } window)
{
    Console.Error.WriteLine(problem);
    return 1;
}

var cam = new SceneObject("Camera").AddComponent<Camera>();
cam.IsOrthographic = true;
cam.Transform.Position = new(0, 0, -10);
cam.Background = Palette.Paper;
var root = new SceneObject("Root");
root.Transform.LocalScale = new Vector3(GameScreen.WorldPerUnit);
root.AddComponent<Panel>();
var sizes = new[] { 18, 22, 28, 36, 48 };
var y = 480f;
foreach (var serif in new[] { false, true })
foreach (var bold in new[] { false, true })
{
    foreach (var size in sizes)
    {
        var l = new SceneObject("L", root).AddComponent<Label>();
        l.Font = new Font { IsBold = bold, Style = serif ? FontStyle.Serif : FontStyle.Sans };
        l.Size = size; l.Colour = Palette.Ink; l.Pivot = Pivot.Left;
        l.Transform.LocalPosition = new(-300, y, 0);
        l.Text = "「ほむら」を Lv.28 まで鍛えますか？ 編成 12,400";
        y -= size * 1.4f;
    }
}
var o = new SceneObject("O", root).AddComponent<Label>();
o.Size = 64; o.Font = new Font { IsBold = true, Style = FontStyle.Serif }; o.Text = "[f0b030]会心[-] 3,902"; o.Effect = TextEffect.Outline; o.EffectSize = new(4, 4); o.EffectColour = Palette.Ink;
o.Transform.LocalPosition = new(0, -380, 0);
for (var i = 0; i < 6; i++)
{
    var t = new SceneObject("T", root).AddComponent<TextureWidget>();
    t.Texture = new Texture(new TextureData(2, 2, [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255])) { Filter = TextureFilter.Point };
    t.SetSize(new(80, 80)); t.Transform.LocalPosition = new(-250 + i * 100, -480, 0);
    if (i > 0) { t.Kind = PictureKind.Filled; t.FillDirection = i == 1 ? FillDirection.Horizontal : FillDirection.Radial; t.FillAmount = i * 0.18f; t.Colour = Palette.Gold; }
}
window.Step(1 / 60.0);
window.Step(1 / 60.0);
File.WriteAllBytes(args.Length > 0 ? args[0] : "look.png", window.Capture().Encode());
return 0;
