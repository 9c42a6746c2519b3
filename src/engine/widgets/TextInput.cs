using System.Text;

namespace ONYR.Engine;

/// <summary>
/// A field for text. It takes what the system's input method composes, and tells changes only once they are typed.
/// Handlers may write another text into it without being called again.
/// </summary>
public class TextInput : Component
{
    private readonly EditedText edited = new();
    private bool isTelling;
    private bool wasComposing;
    private TextFieldMarks? marks;

    /// <summary>Shows the text, from its left edge. A field of several lines wraps at the label's width.</summary>
    [Authored] public Label Label { get; set; } = null!;

    /// <summary>Layout units between the text and the edges of the field, which is the widget on the object.</summary>
    [Authored] public float Margin { get; set; } = 16;

    /// <summary>There while the field is empty.</summary>
    [Authored] public SceneObject? Prompt { get; set; }

    /// <summary>The most UTF-16 units; 0 for no limit.</summary>
    [Authored] public int CharacterLimit { get; set; }
    [Authored] public bool IsMultiLine { get; set; }

    /// <summary>One paragraph without line breaks of its own, which is shown in several lines.</summary>
    [Authored] public bool IsWrapped { get; set; }

    /// <summary>Shows a dot for each character.</summary>
    [Authored] public bool IsSecret { get; set; }

    /// <summary>For a number, a password or an address: wide letters and digits of an input method become plain ones.</summary>
    [Authored] public bool IsCode { get; set; }

    /// <summary>Leaving the field counts as Enter.</summary>
    [Authored] public bool SubmitsOnLeave { get; set; }
    [Authored("onChange")] public Signal<string> Changed { get; set; } = new();

    /// <summary>Enter was pressed in a field of one paragraph.</summary>
    [Authored("onSubmit")] public Signal<string> Submitted { get; set; } = new();

    [Authored]
    public string Value
    {
        get => edited.Text;
        set
        {
            if (edited.Text == value) return;
            SetSilently(value);
            if (IsCreated) Tell();
        }
    }

    public bool IsSelected => Selection.Object == SceneObject;

    public void SetSilently(string? value)
    {
        edited.SelectAll();
        edited.Insert(Clean(value ?? ""), CharacterLimit);
        if (IsCreated) Show();
    }

    [Callable]
    public void Select() => Selection.Object = SceneObject;

    /// <summary>Removes the keyboard focus.</summary>
    [Callable]
    public void Deselect()
    {
        if (IsSelected) Selection.Object = null;
    }

    public override void OnSelect(bool isSelected)
    {
        if (!isSelected)
        {
            TakeComposed();
            Input.TextField = null;
        }
        Show();
        if (!isSelected && SubmitsOnLeave && IsActiveAndEnabled) Submitted.Raise(Value);
    }

    public override void OnPress(bool isDown)
    {
        if (!isDown || Press.Current is not { } press) return;
        TakeComposed();
        edited.MoveTo(Marks.PlaceAt(press.PointOn(Label.Transform)), selects: false);
        Show();
    }

    public override void OnDoubleClick()
    {
        edited.SelectAll();
        Show();
    }

    public override void OnInput(string text) => Edit(() => edited.Insert(Clean(text), CharacterLimit));

    public override void OnKey(Key key)
    {
        var selects = Input.IsHeld(Key.Shift);
        if (Input.IsHeld(Key.Control) || Input.IsHeld(Key.Command)) Command(key);
        else if (key == Key.Tab) SelectNeighbour(selects ? -1 : 1);
        else if (key == Key.Enter && !IsMultiLine) Submitted.Raise(Value);
        else
            Edit(() =>
            {
                switch (key)
                {
                    case Key.Enter: edited.Insert("\n", CharacterLimit); break;
                    case Key.Backspace: edited.Delete(-1); break;
                    case Key.Delete: edited.Delete(1); break;
                    case Key.Left: edited.Step(-1, selects); break;
                    case Key.Right: edited.Step(1, selects); break;
                    case Key.Up: edited.MoveTo(HasLines ? Marks.PlaceInLine(edited.Caret, -1) : 0, selects); break;
                    case Key.Down: edited.MoveTo(HasLines ? Marks.PlaceInLine(edited.Caret, 1) : int.MaxValue, selects); break;
                    case Key.Home: edited.MoveTo(0, selects); break;
                    case Key.End: edited.MoveTo(int.MaxValue, selects); break;
                }
            });
    }

    protected internal override void Created()
    {
        (Label.HasMarks, Label.IsTyped) = (false, true);
        if (!HasLines) Label.Fit = LabelFit.Free;
        Show();
    }

    /// <summary>Hidden things don't hear that they lose the focus.</summary>
    protected internal override void OnDisabled()
    {
        if (!IsSelected) return;
        Deselect();
        Input.TextField = null;
    }

    protected internal override void Animate()
    {
        if (!IsSelected) return;
        var isComposing = Input.Composition.Text.Length > 0;
        if (isComposing || wasComposing) Show();
        wasComposing = isComposing;
        Marks.Blink();
    }

    /// <summary>Who clicks while the input method is still composing means what he sees.</summary>
    private void TakeComposed()
    {
        if (World.State<InputState>().TakeComposed() is { Length: > 0 } composed) OnInput(composed);
    }

    /// <summary>Goes round the fields that a touch would reach, in the order of the hierarchy.</summary>
    private void SelectNeighbour(int step)
    {
        var fields = World.Current.Scenes.Find<TextInput>().Where(field => field == this || TouchTest.Reaches(field.SceneObject)).ToList();
        fields[(fields.IndexOf(this) + step + fields.Count) % fields.Count].Select();
    }

    private void Command(Key key) => Edit(() =>
    {
        if (key == Key.A) edited.SelectAll();
        if (key is Key.C or Key.X && edited.Selected.Length > 0 && !IsSecret) Input.Clipboard = edited.Selected;
        if (key == Key.X) edited.Insert("", 0);
        if (key == Key.V) edited.Insert(Clean(Input.Clipboard), CharacterLimit);
    });

    private void Edit(Action change)
    {
        var before = edited.Text;
        change();
        Show();
        if (edited.Text != before) Tell();
    }

    private void Tell()
    {
        if (isTelling) return;
        isTelling = true;
        Changed.Raise(Value);
        isTelling = false;
    }

    private string Clean(string text)
    {
        var clean = new StringBuilder(text.Length);
        // A code's blanks go before its limit cuts.
        foreach (var character in IsCode ? text.Trim() : text.Replace("\r\n", "\n"))
            if (!char.IsControl(character) || character == '\n' && IsMultiLine) clean.Append(IsCode ? Plain(character) : character);
        return clean.ToString();
    }

    private static char Plain(char character) => character is >= '！' and <= '～' ? (char)(character - '！' + '!') : character;

    private bool HasLines => IsMultiLine || IsWrapped;

    private TextFieldMarks Marks => marks ??= new(Label);

    /// <summary>Texts on the field start at its left edge.</summary>
    private void Place(Transform text)
    {
        if (GetComponent<Widget>() is { } field && text.SceneObject.Parent == SceneObject)
            text.LocalPosition = text.LocalPosition with { X = field.LocalRect.X + Margin };
    }

    /// <summary>Brings label, caret, selection and prompt to where the text is.</summary>
    private void Show()
    {
        Place(Label.Transform);
        if (Prompt.Exists()) Place(Prompt.Transform);
        var composed = IsSelected ? Input.Composition : Composition.None;
        var isComposing = composed.Text.Length > 0;
        var whole = isComposing ? edited.Text[..edited.Start] + composed.Text + edited.Text[edited.End..] : edited.Text;
        var caret = isComposing ? edited.Start + Math.Clamp(composed.Caret, 0, composed.Text.Length) : edited.Caret;
        Prompt?.SetActive(whole.Length == 0);
        var room = HasLines || GetComponent<Widget>() is not { } field ? float.MaxValue : field.Width - 2 * Margin;
        Marks.Show(IsSecret ? new string('•', whole.Length) : whole, caret, room);
        if (!IsSelected) Marks.Hide();
        else
        {
            Marks.Place(caret, isComposing ? (edited.Start, edited.Start + composed.Text.Length) : (edited.Start, edited.End), isComposing);
            Input.TextField = PlaceOnScreen();
        }
    }

    private Rect PlaceOnScreen()
    {
        var camera = World.State<DrawOrder>().Cameras.Find(camera => camera.Shows(SceneObject.Layer));
        if (camera is null || GetComponent<Widget>() is not { } field) return default;
        var corners = field.WorldCorners;
        var (from, to) = (camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2]));
        return Rect.Between(from.X, from.Y, to.X, to.Y);
    }
}
