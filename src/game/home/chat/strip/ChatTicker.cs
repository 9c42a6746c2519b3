using static ONYR.UI.Scenes.Myroom.Chat.Const.ChatConst;

namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The line with the operator's messages. Each slides in, rests, and runs out to the left; then comes the next.</summary>
public sealed class ChatTicker : ComponentBase
{
    /// <summary>The first line comes in with the strip, and rests until that has settled.</summary>
    private const float FirstRest = 2;

    private string[] messages = [];
    private bool mayRun, hasRoom = true;

    [Authored] private Label TopMessage { get; set; } = null!;
    [Authored] private TweenPosition TopMessageTween { get; set; } = null!;
    [Authored] private UIWidget TopMessageBgWidget { get; set; } = null!;

    /// <summary>Without a message the line isn't seen.</summary>
    public void SetMessages(string[] texts)
    {
        messages = texts;
        Restart();
    }

    public void SetRoom(bool isThere)
    {
        hasRoom = isThere;
        Restart();
    }

    public void Run(bool isRunning)
    {
        mayRun = isRunning;
        Restart();
    }

    private void Restart()
    {
        StopRoutine(Scroll);
        (TopMessage.Text, IsActive) = ("", hasRoom && messages.Length > 0);
        if (mayRun && SceneObject.ActiveInHierarchy) StartRoutine(Scroll);
    }

    private IEnumerator Scroll()
    {
        var (text, edge) = (TopMessage.Transform, TopMessageBgWidget.Width / 2f);
        (TopMessageTween.From, TopMessageTween.To) = (new(edge, 0, 0), new(TOPMESSAGE_TWEEN_TO_OFFSET - edge, 0, 0));
        var rest = FirstRest;
        for (var index = 0; ; index = (index + 1) % messages.Length, rest = TOPMESSAGE_MOVE_RESUME_TIME)
        {
            TopMessage.Text = messages[index];
            TopMessageTween.PlayAnew();
            while (TopMessageTween.IsActiveAndEnabled) yield return null;
            yield return Wait.Seconds(rest);
            for (var gone = -(TopMessage.PrintedSize.X + edge); text.LocalPosition.X > gone;)
            {
                // The speed is in units a frame.
                text.SetLocalX(text.LocalPosition.X - TOPMESSAGE_POSITION_SPEED);
                yield return null;
            }
            yield return Wait.Seconds(TOPMESSAGE_SWITCH_NEXT_TIME);
        }
    }
}
