namespace ONYR.Engine;

/// <summary>
/// The most that content can ask for. Anybody can run a server, and a few bytes can ask for endless work or for more memory than there is.
/// What goes beyond is left out, and the game goes on without it. With each limit stands the most that the game's own content needs: raise
/// it before that comes near. What the room service and its clients put up with stands in <c>RoomLimits</c>.
/// </summary>
public static class Limits
{
    // What comes from the network, in bytes.

    /// <summary>An answer that is kept whole: 400 thousand.</summary>
    public const int AnswerBytes = 1 << 22;

    /// <summary>Entries of all lists in an answer: 2 thousand. An empty one takes a byte there, and hundreds in memory.</summary>
    public const int AnswerEntries = 20_000;

    /// <summary>A file: 2.5 million.</summary>
    public const int DownloadBytes = 1 << 25;

    /// <summary>All files that a game downloads until it ends: 150 million.</summary>
    public const long AllDownloadBytes = 1L << 32;

    /// <summary>Levels and slots that a table allows: 100. Screens go through all of them.</summary>
    public const int Count = 500;

    /// <summary>The packages that one needs, with those that these need: 16. Each that is missing is asked for several times.</summary>
    public const int PackageNeeds = 500;

    // Files, in bytes unless something else is said. In memory most of them take many times as much.

    /// <summary>All that is packed in a package, or in all sound archives that are in use: 5 million.</summary>
    public const long ArchiveBytes = 1 << 26;

    /// <summary>What an archive lists: its sounds, a film's pictures, or other archives: 17 thousand.</summary>
    public const int ListBytes = 1 << 18;

    /// <summary>The list of all packages: 100 thousand.</summary>
    public const int ManifestBytes = 1 << 22;

    /// <summary>A template, record or scene: 75 thousand.</summary>
    public const int TreeBytes = 1 << 20;

    /// <summary>What stands in it, each word as often as it is used: 36 thousand letters.</summary>
    public const int TreeLetters = 1 << 18;

    /// <summary>How deep its lists and entries lie in each other: 26.</summary>
    public const int TreeDepth = 100;

    /// <summary>A stage's sheet, in which each place makes a record with all values of its set: 3 thousand.</summary>
    public const int StageBytes = 1 << 16;

    /// <summary>A skeleton without its pictures: 52 thousand.</summary>
    public const int SkeletonBytes = 1 << 19;

    /// <summary>How many of its bones reach for others or follow them, each of which places all anew: 3.</summary>
    public const int SkeletonGoals = 100;

    /// <summary>A web page, each word of which may become an object: 3 thousand, but a server's own terms may be a short book.</summary>
    public const int PageBytes = 1 << 17;
    public const int PageRedirects = 5;

    // Pictures and sounds.

    /// <summary>The longer side, of which cards take no more: 3400 pixels.</summary>
    public const int PictureSide = 8192;

    /// <summary>A picture: 7 million.</summary>
    public const int PicturePixels = 1 << 24;

    /// <summary>
    /// Bytes of all pictures that the card holds, and of those that lie unpacked on their way there: 300 and 130 million. Further ones are
    /// shown smaller than they are, or unpacked later.
    /// </summary>
    public const long CardBytes = 1 << 29, UnpackedBytes = 1 << 28;

    /// <summary>All pictures of a film: 11 million pixels. And how long it may last: 2.4 seconds.</summary>
    public const int FilmPixels = 1 << 25, FilmSeconds = 120;

    /// <summary>
    /// A sound, in samples for each channel: two and a half minutes. Silence packs so well that a small file may hold days.
    /// </summary>
    public const int SoundLength = 10 * 60 * Cue.Rate;

    /// <summary>All that sounds at once, in samples: 30 million.</summary>
    public const int Samples = 100_000_000;

    // What is there at once.

    /// <summary>Objects in all scenes, with their components and the entries of lists in these: 10 thousand.</summary>
    public const int Weight = 150_000;

    /// <summary>Components of one of them: 20.</summary>
    public const int ComponentsOfObject = 100;

    /// <summary>How many objects an object lies below: 18.</summary>
    public const int Depth = 200;

    /// <summary>All particles: 600.</summary>
    public const int Particles = 20_000;

    /// <summary>Letters of one text: 120, but a server's own terms may have thousands.</summary>
    public const int Letters = 10_000;

    /// <summary>Letters behind a full line at which it looks to end well, in all lines of a frame: 1 thousand.</summary>
    public const int LookAhead = 300_000;

    /// <summary>Corners of all that is drawn: 6 thousand, and four for each letter of a server's own terms.</summary>
    public const int Vertices = 150_000;

    /// <summary>How often a picture is repeated side by side: 5.</summary>
    public const int Tiles = 10_000;

    /// <summary>Pages for the letters of all sizes that are seen: 5.</summary>
    public const int TextPages = 16;

    /// <summary>Cameras: 5. And effects on one of them, each of which draws the whole picture anew: 1.</summary>
    public const int Cameras = 32, EffectsOfCamera = 5;

    // What happens in a frame.

    /// <summary>Methods that clips and events call: 50.</summary>
    public const int Calls = 5_000;

    /// <summary>Commands of a story that ask for no time: 20.</summary>
    public const int StorySteps = 500;

    /// <summary>Shots of a volley: 12.</summary>
    public const int Shots = 200;

    /// <summary>Corners of a circle on the ground: 32.</summary>
    public const int Corners = 1000;

    /// <summary>Tasks of one behaviour tree: 70.</summary>
    public const int TreeTasks = 2_000;

    /// <summary>Pairs of shapes that may touch: 100.</summary>
    public const int Touches = 3_000;

    /// <summary>How much faster than usual the game's time may pass: 1.</summary>
    public const int TimeScale = 20;
}
