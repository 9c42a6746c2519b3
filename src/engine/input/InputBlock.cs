namespace ONYR.Engine;

/// <summary>
/// Shows its object, which lies in front of everything and takes all touches, while input is blocked.
/// It is one switch, not a counter: <see cref="Lower"/> lifts it whoever raised it. Scopes know each other:
/// the block stays while one is open, and closing one that was lifted meanwhile does nothing.
/// </summary>
public sealed class InputBlock : Component
{
    private int openScopes;
    private int lifted;
    private bool isRaised;

    public bool IsOn => SceneObject.ActiveSelf;

    public void Raise()
    {
        isRaised = true;
        Show();
    }

    public void Lower()
    {
        lifted++;
        (openScopes, isRaised) = (0, false);
        Show();
    }

    /// <summary>Blocks input until the result is disposed: "using var block = input.Open();".</summary>
    public IDisposable Open()
    {
        openScopes++;
        Show();
        return new Scope(this);
    }

    private void Show()
    {
        if (this.Exists()) SceneObject.SetActive(isRaised || openScopes > 0);
    }

    private sealed class Scope(InputBlock block) : IDisposable
    {
        private readonly int opened = block.lifted;
        private bool isClosed;

        public void Dispose()
        {
            if (isClosed) return;
            isClosed = true;
            if (opened != block.lifted) return;
            block.openScopes--;
            block.Show();
        }
    }
}
