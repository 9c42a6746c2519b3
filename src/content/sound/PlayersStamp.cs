using System.Runtime.InteropServices;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Sound;

/// <summary>
/// Changes when the same recipe would sound different: a few tones of everybody who plays, mixed, levelled, packed, and a word.
/// </summary>
internal static class PlayersStamp
{
    public static string Take()
    {
        var notes = Instruments.Names.Select((name, i) =>
            new Note(new Part(name, Instruments.Find(name)!) { Echo = 0.2f }, i * 0.02, 0.1, 24, 0.7f));
        var stage = new Stage(1.2);
        stage.Add([.. notes]);
        var samples = stage.Mix();
        Loudness.Bring(samples, 2, -20, isMusic: true);
        var word = new Speech(new Speaker()).Say("あいうえお、かさたなはまやらわん！");
        return new Fingerprint().Add(SoundCodec.Encode(samples, 2, 64000)).Add(MemoryMarshal.AsBytes<float>(word)).ToString();
    }
}
