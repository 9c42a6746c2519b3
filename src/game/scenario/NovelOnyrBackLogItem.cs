namespace ONYR.UI.Scenes.Novel;

/// <summary>One thing that was said.</summary>
public sealed class NovelOnyrBackLogItem : ComponentBase
{
    private const float TalkerHeight = 30;

    [Authored] public List<NovelOnyrUILoadData> ImageList { get; set; } = [];

    /// <summary>The paper behind the words.</summary>
    [Authored] public SceneObject BackLogBG { get; set; } = null!;
    [Authored] public Label Talker { get; set; } = null!;
    [Authored] public Label Message { get; set; } = null!;

    public void Fill(string talker, string text, List<Texture> sprites, bool isMirrored)
    {
        foreach (var image in ImageList)
            if (sprites.Find(sprite => sprite.Name == image.AssetName) is Texture found) image.SetImage(found);
        BackLogBG.Transform.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
        (Talker.Text, Message.Text) = (talker, text);
        // What stands on the paper stands in its middle, with a name or without.
        var top = (Message.PrintedSize.Y + (talker.Length > 0 ? TalkerHeight : 0)) / 2;
        Talker.Transform.SetLocalY(top - TalkerHeight / 2);
        Message.Transform.SetLocalY(talker.Length > 0 ? top - TalkerHeight : top);
    }
}
