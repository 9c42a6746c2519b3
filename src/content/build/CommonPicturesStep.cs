using ONYR.Content.Art;

namespace ONYR.Content.Build;

/// <summary>The sprites of all widgets, which every template may use.</summary>
public sealed class CommonPicturesStep : IBuildStep
{
    public void AddTo(ContentPlan plan) => plan.BuiltIn.AddAtlas("common_ui", CommonUi.Atlas(plan.Folder("pictures", "common_ui")));
}
