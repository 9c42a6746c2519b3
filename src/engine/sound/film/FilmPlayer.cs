namespace ONYR.Engine;

/// <summary>
/// Plays films one after the other, on the surface that its object's <see cref="MeshRenderer"/> draws: 10 x 10 units on the ground.
/// What can't be played is passed over, so that the end always comes.
/// </summary>
public sealed class FilmPlayer : Component
{
    /// <summary>How far pictures and sound may be apart.</summary>
    private const float Tolerance = 0.08f;

    private readonly Queue<(ArchiveBinder Binder, string File)> films = [];
    private FilmReel? current;
    private FilmReel? next;
    private FilmReel? last;
    private Voice? voice;
    private float volume = 1;
    private float time;
    private float soundTime;

    public FilmStatus Status { get; private set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice is not null) voice.Volume = value;
        }
    }

    /// <summary>Adds a film of a bound archive to the end of the list.</summary>
    public void Append(ArchiveBinder binder, string fileName) => films.Enqueue((binder, fileName));

    public void Play()
    {
        if (Status is FilmStatus.Playing or FilmStatus.Preparing) return;
        Status = FilmStatus.Preparing;
        next = Load();
    }

    /// <summary>Ends the film here, for instance for a player who has seen it.</summary>
    public void Stop() => End(FilmStatus.Stopped);

    protected internal override void Frame()
    {
        if (Status == FilmStatus.Playing) Advance();
        if (Status == FilmStatus.Preparing) Prepare();
        if (Status == FilmStatus.Playing) Draw();
    }

    private void Prepare()
    {
        if (next is null) End(FilmStatus.PlayEnd);
        else if (next.IsReady) Begin();
    }

    private void Begin()
    {
        last?.Dispose();
        (last, current, next, time) = (current, next, Load(), 0);
        Status = FilmStatus.Playing;
        if (current!.Film.Sound is { } sound) StartSound(sound);
    }

    private void Advance()
    {
        time += Clock.UnscaledDelta;
        soundTime += Clock.UnscaledDelta;
        if (voice is { Position: > 0, IsOver: false })
        {
            var ahead = (float)voice.Position / Cue.Rate - soundTime;
            if (MathF.Abs(ahead) > Tolerance) (time, soundTime) = (Math.Max(0, time + ahead), soundTime + ahead);
        }
        var rest = time - current!.Film.Seconds;
        if (rest < 0) return;
        // Its last picture stays, also when it came so late that the sound has passed all of it.
        Draw();
        Status = FilmStatus.Preparing;
        Prepare();
        time = rest;
    }

    /// <summary>The next film of the list that can be read.</summary>
    private FilmReel? Load()
    {
        while (films.TryDequeue(out var entry))
        {
            if (Film.Read(entry.Binder.Load(entry.File)) is not { } film)
            {
                Log.Warning($"The film \"{entry.File}\" can't be played.");
                continue;
            }
            if (film.Sound is { } sound) World.State<Sounds>().AddSheet(sound, entry.Binder, sound + ".cue", sound + ".wave");
            return new FilmReel(film, entry.Binder);
        }
        return null;
    }

    private void StartSound(string name)
    {
        voice?.Drop();
        soundTime = 0;
        // Others are at 0 unless the game says otherwise: however many play, this one stays.
        voice = World.State<Sounds>().Start(name, name, repeats: false, priority: 100, volume);
    }

    /// <summary>The last picture stays until the player is switched off or begins again.</summary>
    private void End(FilmStatus status)
    {
        if (status == FilmStatus.Stopped) voice?.Drop();
        films.Clear();
        next?.Dispose();
        next = null;
        Status = status;
    }

    protected internal override void OnDisabled()
    {
        if (Status != FilmStatus.PlayEnd) Stop();
        GetComponent<MeshRenderer>()?.Geometry.Clear();
        current?.Dispose();
        last?.Dispose();
        current = last = null;
    }

    private void Draw()
    {
        var surface = GetComponent<MeshRenderer>();
        if (!surface.Exists()) return;
        surface.Shape = MeshShape.None;
        var geometry = surface.Geometry;
        geometry.Clear();
        if (last is not null) Draw(geometry, last, last.Film.Seconds);
        // A sound that ran ahead may carry the time over the end: then the last picture shows.
        Draw(geometry, current!, Math.Min(time, current!.Film.Seconds));
    }

    private static void Draw(Geometry geometry, FilmReel reel, float time)
    {
        var film = reel.Film;
        foreach (var layer in film.Layers)
        {
            var end = layer.End > 0 ? layer.End : film.Seconds;
            if (time < layer.Start || time > end || reel.Find(layer.Picture) is not { } texture || !texture.Exists()) continue;
            var part = (time - layer.Start) / (end - layer.Start);
            if (layer.IsEased) part = 1 - (1 - part) * (1 - part) * (1 - part);
            var alpha = Math.Min(Fade(time - layer.Start, layer.FadeIn), Fade(end - time, layer.FadeOut));
            var place = FilmPlace.Between(layer.From, layer.To, part);
            var width = place.Height * texture.Width / texture.Height / Film.Shape;
            geometry.Use(texture.PlainMaterial);
            AddPicture(geometry, new Rect(place.X - width / 2, place.Y - place.Height / 2, width, place.Height), alpha);
        }
    }

    private static float Fade(float passed, float length) => length > 0 ? Maths.Clamp01(passed / length) : 1;

    /// <summary>The part of the picture that lies within the frame.</summary>
    private static void AddPicture(Geometry geometry, Rect place, float alpha)
    {
        var (left, bottom, right, top) = (Math.Max(0, place.X), Math.Max(0, place.Y), Math.Min(1, place.Right), Math.Min(1, place.Top));
        if (left >= right || bottom >= top || alpha <= 0) return;
        var corners = geometry.AddQuad();
        var colour = new Colour(1, 1, 1, alpha).Packed;
        (corners[0], corners[1], corners[2], corners[3]) =
            (Corner(left, bottom), Corner(left, top), Corner(right, top), Corner(right, bottom));

        Vertex Corner(float x, float y) =>
            new(new Vector3(x - 0.5f, 0, y - 0.5f) * 10, new((x - place.X) / place.Width, (y - place.Y) / place.Height), colour);
    }
}
