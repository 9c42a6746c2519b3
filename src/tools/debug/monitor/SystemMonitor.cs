/*
 * Lays panels with live readings over the game and passes log messages on to a LogConsole. Frame
 * samples memory and counts frames, while OnGUI refreshes the slower texts when they are due and
 * stacks the enabled panels upwards from the bottom of the screen. The static switches flip the
 * flags that OnGUI reads, and the output methods write the console's lines or the loaded objects
 * to a text file. Created joins the world's log event and Destroyed leaves it.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace ONYR.AppDebug.Menu;

/// <summary>
/// Shows frame rate, memory, facts of the machine and the log over the running game, and writes log and objects to files.
/// </summary>
public sealed partial class SystemMonitor : SingletonComponentBase<SystemMonitor>, IGUIRenderer
{
    /// <summary>
    /// Sizes are bytes. Meshes are built anew for each picture, and materials are a few numbers: only their counts are known.
    /// The panel shows the total size, and nobody reads the counts.
    /// </summary>
    public sealed record GfxDriverMemoryInfo(
        long textureSize = 0, int textureCount = 0, long meshSize = 0, int meshCount = 0, long materialSize = 0, int materialCount = 0)
    {
        /// <summary>
        /// Equals the texture size after a snapshot, which leaves the other two sizes at 0.
        /// </summary>
        public long totalSize => textureSize + meshSize + materialSize;
    }

    private const string ConsoleKey = "SystemMonitor.EnableConsoleDisplay", FpsCaption = "【 FPS 】：";
    /// <summary>Of a panel's text at the usual scale.</summary>
    private const float LineHeight = 19.175f;
    private const int SMALL_DISPLAY_SIZE = 120, DISPLAY_SIZE = 250, LARGE_DISPLAY_SIZE = 520, LABEL_POSITION_OFFSET_X = 5;

    private long usedMemSize, maxUsedMemSize;
    /// <summary>
    /// The first is the height of the panels already drawn in this pass, the second the frames
    /// counted since the rate was last shown.
    /// </summary>
    private int guiHeightOffset, fps;
    private float elapsedFpsTime;
    /// <summary>
    /// The line feed matters: CornerBox counts them to find the height, so a text without one gets
    /// a box of height 0.
    /// </summary>
    private string fpsText = FpsCaption + "\n";

    /// <summary>Asking the system takes time, so these texts are made a few times a second.</summary>
    private string memoryText = "", systemText = "", deviceText = "";
    private double nextReading;

    [PerWorld] public static partial bool EnableFramePerSecondDisplay { get; set; }
    [PerWorld] public static partial bool EnableMemoryInfoDisplay { get; set; }
    [PerWorld] public static partial bool EnableSystemInfoDisplay { get; set; }
    [PerWorld] public static partial bool EnableDeviceInfoDisplay { get; set; }
    [PerWorld] public static partial bool EnableConsoleDisplay { get; set; }

    public LogConsole Console { get; } = new();
    public GfxDriverMemoryInfo gfxDriver { get; private set; } = new();

    public static void SwitchFramePerSecondDisplay() => EnableFramePerSecondDisplay ^= true;
    public static void SwitchMemoryInfoDisplay() => EnableMemoryInfoDisplay ^= true;
    public static void SwitchSystemInfoDisplay() => EnableSystemInfoDisplay ^= true;
    public static void SwitchDeviceInfoDisplay() => EnableDeviceInfoDisplay ^= true;

    public static void SwitchConsoleDisplay()
    {
        // The assignment yields the flipped value, so the flag and the stored setting agree.
        // Created reads it back; the other switches store nothing.
        PreferenceStore.Current.Set(ConsoleKey, (EnableConsoleDisplay ^= true) ? "1" : "0");
        PreferenceStore.Current.Save();
    }

    public static void OutputDebugLogText()
    {
        if (!Validation()) return;
        // Lines is a copy, so whatever the loop's own logging adds to the console neither disturbs
        // the loop nor reaches the file.
        var lines = Instance.Console.Lines;
        foreach (var line in lines) Debug.Log(line);
        Write("DebugLog_", lines);
    }

    /// <summary>
    /// The dump is produced while the file is being written, inside the try of Write. It needs no
    /// instance of the monitor.
    /// </summary>
    public static void OutputObjectsSizeText() => Write("DumpObjects_", LoadedObjects.Dump());

    /// <summary>
    /// The panel's graphics figure changes only through this call and is 0 before the first. The
    /// count takes in all texture objects, while the size counts shared pixels once.
    /// </summary>
    public static void SnapshotGfxDriverMemory()
    {
        if (!Validation()) return;
        var all = LoadedObjects.All();
        Instance.gfxDriver = new(LoadedObjects.SizeOf(all), all.OfType<Texture>().Count(),
            meshCount: all.OfType<MeshRenderer>().Count(), materialCount: all.OfType<Material>().Count());
    }

    public void OnLogOutput(string condition, string? stackTrace, LogType type) => Console.Add(condition, stackTrace, type);

    protected override void Created()
    {
        // Behind the debug menu, whose buttons switch it off again.
        GUICanvas.Add(this, order: -1);
        World.Current.Logged += Hear;
        // Any stored value other than "1" leaves the console off.
        EnableConsoleDisplay = PreferenceStore.Current.Get(ConsoleKey) == "1";
    }

    /// <summary>
    /// Without this the event would keep the component alive and go on calling it. The canvas needs
    /// no such step, as it drops renderers that no longer exist.
    /// </summary>
    protected override void Destroyed() => World.Current.Logged -= Hear;

    protected override void Frame()
    {
        usedMemSize = GC.GetTotalMemory(forceFullCollection: false);
        // Sampled even while the panel is hidden, so the peak covers the time before it was
        // opened.
        maxUsedMemSize = Math.Max(maxUsedMemSize, usedMemSize);
        if (!EnableFramePerSecondDisplay) return;
        fps++;
        // Frames are counted until their times reach 1: four frames of 0.25 show 4. The right side
        // is evaluated before anything is assigned, so the text gets the count and not the reset
        // 0.
        if ((elapsedFpsTime += Clock.Delta) >= 1) (fpsText, fps, elapsedFpsTime) = ($"{FpsCaption}{fps}\n", 0, 0);
    }

    public void OnGUI()
    {
        // The canvas may run a second pass in the same frame, so the stack has to start from the
        // bottom each time.
        guiHeightOffset = 0;
        // The frame rate and the console need no reading, so they don't trigger one. The due time
        // starts at 0, which makes the first reading immediate.
        if ((EnableMemoryInfoDisplay || EnableSystemInfoDisplay || EnableDeviceInfoDisplay) && Clock.UnscaledTime >= nextReading) Read();
        if (EnableFramePerSecondDisplay) DrawPanel(fpsText, SMALL_DISPLAY_SIZE);
        if (EnableMemoryInfoDisplay) DrawPanel(memoryText, DISPLAY_SIZE);
        if (EnableSystemInfoDisplay) DrawPanel(systemText, LARGE_DISPLAY_SIZE);
        if (EnableDeviceInfoDisplay) DrawPanel(deviceText, LARGE_DISPLAY_SIZE);
        if (EnableConsoleDisplay) Console.Draw();
    }

    private void DrawPanel(string text, int width) =>
        guiHeightOffset += CornerBox.Draw(text, LABEL_POSITION_OFFSET_X, width, guiHeightOffset, LineHeight, LABEL_POSITION_OFFSET_X);

    /// <summary>The engine's heap is what the process holds beside the runtime's.</summary>
    private void Read()
    {
        nextReading = Clock.UnscaledTime + 0.25;
        // The collector's figures describe its last collection, whereas usedMemSize is taken each
        // frame, so the two need not match.
        var (heap, process) = (GC.GetGCMemoryInfo(), Environment.WorkingSet);
        // The blank last line gives the text its final line feed, which the box height needs. The
        // engine's share stops at 0 because committed memory can exceed the working set: 300 MB
        // less 320 MB shows 0.
        memoryText = $"""
            【 メモリ情報 】
            使用メモリ：    {Util.ToMBSizeString(usedMemSize)}
            最大使用メモリ：  {Util.ToMBSizeString(maxUsedMemSize)}
            Engineヒープ：   {Util.ToMBSizeString(Math.Max(0, process - heap.TotalCommittedBytes))}
            Script使用メモリ： {Util.ToMBSizeString(heap.HeapSizeBytes - heap.FragmentedBytes)}
            Scriptヒープ：   {Util.ToMBSizeString(heap.TotalCommittedBytes)}
            GfxDriverメモリ： {Util.ToMBSizeString(gfxDriver.totalSize)}
            合計確保メモリ：  {Util.ToMBSizeString(process)}

            """;
        // The shift divides by 1,048,576, so 17,179,869,184 bytes show as 16384 MB.
        systemText = $"""
            【 システム情報 】
            デバイス：    {Environment.MachineName}
            モデル：     {DeviceInfo.DeviceModel}
            OS：       {RuntimeInformation.OSDescription}
            システムメモリ： {heap.TotalAvailableMemoryBytes >> 20} MB

            """;
        deviceText = $"【 デバイス情報 】\nストレージ空き容量： {Util.ToGBSizeString(DeviceInformation.AvailableStorageSize)}\n";
    }

    /// <summary>
    /// The exception is tested first, so a message that carries one counts as Exception whatever
    /// its level.
    /// </summary>
    private void Hear(LogMessage message) => OnLogOutput(message.Text, message.Stack, message switch
    {
        { Exception: not null } => LogType.Exception,
        { Level: LogLevel.Error } => LogType.Error,
        { Level: LogLevel.Warning } => LogType.Warning,
        _ => LogType.Log,
    });

    private static void Write(string prefix, IEnumerable<string> lines)
    {
        // The name is exact to the second; a second file with the same prefix within that second
        // replaces the first.
        var path = $"{Folders.Current.Data}/{prefix}{Clock.Now:yyMMdd_HHmmss}.txt";
        try
        {
            // Failures to write are logged and go no further; other exceptions reach the caller.
            System.IO.File.WriteAllLines(path, lines, new UTF8Encoding(encoderShouldEmitUTF8Identifier: true));
            Debug.Log($"{path}を出力しました。");
        }
        catch (Exception e) when (e is System.IO.IOException or UnauthorizedAccessException) { Debug.LogError($"{path}の出力に失敗しました。"); }
    }
}
