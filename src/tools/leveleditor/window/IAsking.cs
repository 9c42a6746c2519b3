namespace ONYR.Tool.LevelEditor;

/// <summary>What the inspector needs of the window: questions whose answers come later.</summary>
public interface IAsking
{
    /// <summary>Offers a list, and tells the place of the label that is pressed.</summary>
    void Choose(string title, IReadOnlyList<string> labels, Action<int> chosen);

    /// <summary>Takes the next model of the type that is clicked in the hierarchy or the view, in place of selecting it.</summary>
    void Pick(Type kind, Action<ObjectModelBase> picked);
}
