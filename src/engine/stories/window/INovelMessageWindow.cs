namespace ONYR.Engine;

/// <summary>What shows a story's message window on the screen.</summary>
public interface INovelMessageWindow
{
    SceneObject SceneObject { get; }

    void OnInit(NovelMessageWindowManager manager);
    void OnReset();
    void OnChangeCurrent(bool isCurrent);
    void OnChangeActive(bool isActive);
    void OnTextChanged(NovelMessageWindow window);
    void OnSwitchMessageWindow(MessageWindowType type);
}
