namespace ONYR.Engine;

/// <summary>How content and view of a scroll view lie to each other.</summary>
internal readonly record struct ScrollFit(Rect Content, Rect View, Vector2 Pivot)
{
    /// <summary>0 where the left and top end shows, 1 at the right and bottom end, also where all shows 0.</summary>
    public Vector2 Position
    {
        get
        {
            var room = Content.Size - View.Size;
            return new(room.X > 0.5f ? Maths.Clamp01((View.X - Content.X) / room.X) : 0, room.Y > 0.5f
                ? Maths.Clamp01((Content.Top - View.Top) / room.Y) : 0);
        }
    }

    /// <summary>How the content must move to show a position. What fits lies at the pivot.</summary>
    public Vector2 WayTo(Vector2 position)
    {
        var x = Content.Width <= View.Width ? Pivot.X : position.X;
        var y = Content.Height <= View.Height ? Pivot.Y : 1 - position.Y;
        return new(View.X - Content.X + (View.Width - Content.Width) * x, View.Y - Content.Y + (View.Height - Content.Height) * y);
    }

    /// <summary>How the content must move to fill the view again, once it has gone some way.</summary>
    public Vector2 WayBack(Vector2 gone)
    {
        return new(Back(Content.X + gone.X, Content.Right + gone.X, View.X, View.Right, Pivot.X),
            Back(Content.Y + gone.Y, Content.Top + gone.Y, View.Y, View.Top, Pivot.Y));

        static float Back(float from, float to, float viewFrom, float viewTo, float pivot) =>
            to - from <= viewTo - viewFrom ? viewFrom - from + (viewTo - viewFrom - (to - from)) * pivot
            : from > viewFrom ? viewFrom - from
            : to < viewTo ? viewTo - to
            : 0;
    }
}
