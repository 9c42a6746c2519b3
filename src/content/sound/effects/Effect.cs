namespace ONYR.Content.Sound;

/// <summary>A short sound made of layers, each a tone of one instrument.</summary>
internal sealed record Effect(string Name, float? LoopSeconds, List<Note> Layers)
{
    public Recorded Play()
    {
        if (LoopSeconds is { } loop) return PlayLoop(loop);
        var stage = new Stage(Layers.Max(note => note.Start + Math.Min(note.Seconds, 1.5)) + 1.6);
        stage.Add(Layers);
        return new Recorded(stage.Mix(hallSeconds: 0.9f), 2).WithoutTail(fadeSeconds: 0.2f);
    }

    /// <summary>The loop goes from within the second round, when the hall rings with the first, to the same place of the third.</summary>
    private Recorded PlayLoop(float loop)
    {
        var stage = new Stage(loop * 2.5);
        stage.Add([.. Enumerable.Range(0, 3).SelectMany(round => Layers.Select(note => note with { Start = note.Start + round * loop }))]);
        var (start, length) = ((int)(loop * 1.2f * Instrument.Rate), (int)(loop * Instrument.Rate));
        return new(stage.Mix(hallSeconds: 0.9f), 2, (start, start + length));
    }
}
