/*
 * Listens to the engine's changes of text and gives the actor whose object bears the talker's name
 * order 200, and the others the stage's usual one.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>Draws whoever speaks in front of the others.</summary>
public sealed class NovelOnyrCharacterController : ComponentBase
{
    private const int TALK_CHARACTER_ORDER = 200;

    [Authored] public StoryPlayer Engine { get; set; } = null!;

    protected override void Created() => Engine.TextChanged.Add(OnChangeText);

    public void OnChangeText(StoryRow page)
    {
        var talker = StoryTags.Character(page[1], page[2]).Name;
        // Words without a talker leave the order as the last one set it.
        if (talker.Length == 0) return;
        foreach (var actor in Engine.Stage.Actors)
        {
            if (!actor.Figure.Exists() && !actor.Looks.Exists()) Debug.LogError("Sprite : is not found");
            else actor.Order = actor.SceneObject.Name == talker ? TALK_CHARACTER_ORDER : StoryStage.CharacterOrder;
        }
    }
}
