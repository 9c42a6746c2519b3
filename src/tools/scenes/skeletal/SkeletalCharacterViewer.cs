/*
 * Shows one figure of a list at a time and plays either a single motion, chosen in a popup, or a
 * list of timed sections one after another. The buttons mostly change state: Frame calls
 * UpdateContinuousPlay, which starts, watches and ends the sections. Both ways of playing meet in
 * PlaySkeletalAnimBase, which plays whatever name currAnimName holds. The sections belong to the
 * figure's index, so they are still there when the figure is shown again. ChangeSkeletalChara has
 * to run before anything plays, because it sets the current figure and its sequence.
 */
namespace ONYR.UI.Scenes.Tools.SkeletalCharacterViewer;

/// <summary>Shows figures one at a time and plays their animations, singly or as a sequence of sections, for those who time them.</summary>
public sealed class SkeletalCharacterViewer : ComponentBase
{
    /// <summary>The sequence of one character.</summary>
    public sealed class ContinuousData(int index)
    {
        /// <summary>
        /// The position in skeletalCharaList, by which ChangeSkeletalChara finds this sequence
        /// again.
        /// </summary>
        public readonly int skeletalCharaIndex = index;
        public readonly List<ContinuousPlayData> continuousPlayList = [];
        public bool isContinuousPlay;
        public int continuousPlayIndex;

        /// <summary>Empty until the first section has been started.</summary>
        public string continuousPlayAnim = "";

        /// <summary>
        /// Leaves isContinuousPlay as it is. If that is still true, the empty name makes
        /// UpdateContinuousPlay start with the first section again.
        /// </summary>
        public void ResetPlayStatus() => (continuousPlayIndex, continuousPlayAnim) = (0, "");
    }

    private readonly List<ContinuousData> continuousDataList = [];
    private int currSkeletalCharaIndex;
    private SkeletonFigure? currSkeletalChara;
    private string currAnimName = "";
    private SkeletonMotion? currSkeletalAnim;
    private ContinuousData? currContinuousData;
    private ContinuousPlayStatus? currContinuousPlayStatus;
    private float currCameraAzimuthAngle;

    [Authored] public List<SkeletonFigure> skeletalCharaList { get; set; } = [];

    [Authored] private Panel uiRootPanel { get; set; } = null!;
    [Authored] private CheckBox animLoopToggle { get; set; } = null!;
    [Authored] private PopupList skeletalAnimNamePopup { get; set; } = null!;

    // A layout may do without these two.
    [Authored] private Slider? timeScaleSlider { get; set; }
    [Authored] private Label? playAnimTimeLabel { get; set; }

    [Authored] private Label labelCurrCharaID { get; set; } = null!;
    [Authored] private SceneObject menuObj { get; set; } = null!;
    [Authored] private TextInput startTimeInput { get; set; } = null!;
    [Authored] private TextInput endTimeInput { get; set; } = null!;
    [Authored] private OnyrScrollView continuousStatusScroll { get; set; } = null!;
    [Authored] private SceneObject playStatusSelectObj { get; set; } = null!;
    [Authored] private SceneObject guide { get; set; } = null!;
    [Authored] private SceneObject skeletalCharactersRoot { get; set; } = null!;

    protected override void Started()
    {
        foreach (var chara in skeletalCharaList) chara.SceneObject.SetActive(false);
        ChangeSkeletalChara();
        uiRootPanel.Alpha = 1;
    }

    protected override void Frame()
    {
        if (timeScaleSlider.Exists()) Clock.Scale = timeScaleSlider.Value;
        UpdatePlayAnimTime();
        UpdateContinuousPlay();
        ReflectCameraAzimuthAngle();
    }

    /// <summary>
    /// The scale is static and would outlive this scene, so it goes back to normal speed here.
    /// </summary>
    protected override void Destroyed() => Clock.Scale = 1;

    [Callable] public void PrevSkeletalChara() => GoToChara(currSkeletalCharaIndex - 1);
    [Callable] public void NextSkeletalChara() => GoToChara(currSkeletalCharaIndex + 1);

    /// <summary>
    /// Stops at both ends of the list instead of wrapping: with three figures, a step from index 2
    /// to 3 is ignored.
    /// </summary>
    private void GoToChara(int index)
    {
        if (index < 0 || index >= skeletalCharaList.Count) return;
        currSkeletalCharaIndex = index;
        ChangeSkeletalChara();
    }

    public void ChangeSkeletalChara()
    {
        // With an empty list the current figure and sequence stay null, and the methods that Frame
        // calls return early because of that.
        if (currSkeletalCharaIndex >= skeletalCharaList.Count) return;
        if (currSkeletalChara.Exists()) currSkeletalChara.SceneObject.SetActive(false);
        currSkeletalChara = skeletalCharaList[currSkeletalCharaIndex];
        currSkeletalChara.SceneObject.SetActive(true);
        labelCurrCharaID.Text = currSkeletalChara.Name;
        currContinuousData = continuousDataList.Find(data => data.skeletalCharaIndex == currSkeletalCharaIndex);
        if (currContinuousData is null) continuousDataList.Add(currContinuousData = new(currSkeletalCharaIndex));
        // A sequence that was left while it ran begins again.
        currContinuousData.ResetPlayStatus();
        UpdateSkeletalAnimNamePopup();
        // Read only after the popup has been given the new figure's motions, because
        // UpdateSkeletalAnimLoop below may play this name at once.
        currAnimName = skeletalAnimNamePopup.Value;
        StartRoutine(UpdateContinuousStatusScrollView());
        UpdateSkeletalAnimLoop();
    }

    public void UpdateSkeletalAnimNamePopup()
    {
        skeletalAnimNamePopup.SetSilently("");
        skeletalAnimNamePopup.Offer(currSkeletalChara!.Data!.Motions.Select(motion => motion.Name));
    }

    [Callable]
    public void PlaySkeletalAnime()
    {
        if (currContinuousData is null) return;
        (currContinuousData.isContinuousPlay, currAnimName) = (false, skeletalAnimNamePopup.Value);
        PlaySkeletalAnimBase(0);
    }

    /// <summary>
    /// The toggle works in two ways. For a single motion it sets the loop and plays that motion
    /// again from 0. During a sequence nothing restarts here, and UpdateContinuousPlay reads the
    /// toggle at the end of the list to decide whether all of it repeats.
    /// </summary>
    [Callable]
    public void UpdateSkeletalAnimLoop()
    {
        if (!currSkeletalChara.Exists()) return;
        var isInSequence = currContinuousData!.isContinuousPlay;
        currSkeletalChara.Loop = !isInSequence && animLoopToggle.IsChecked;
        if (!isInSequence) PlaySkeletalAnimBase(0);
    }

    public void PlaySkeletalAnimBase(float startTime)
    {
        // A finished sequence leaves the figure's time scale at 0. Without this line the next
        // motion would stand still.
        currSkeletalChara!.TimeScale = 1;
        // A name that the figure lacks gives null: nothing new is played, and UpdatePlayAnimTime
        // leaves the label alone.
        currSkeletalAnim = currSkeletalChara.Data!.FindMotion(currAnimName);
        if (currSkeletalAnim is not null) currSkeletalChara.Play(currAnimName, loop: animLoopToggle.IsChecked).Time = startTime;
    }

    public void UpdatePlayAnimTime()
    {
        if (!playAnimTimeLabel.Exists() || currSkeletalAnim is null || currSkeletalChara!.Track() is not { } track) return;
        // The track's time runs on over repeats, so a loop shows the remainder: at 4 seconds in a
        // motion of 1.5 seconds the label reads 1.000. The check of the length keeps a motion of
        // length 0 out of the division.
        playAnimTimeLabel.Text = $"{(currSkeletalChara.Loop && track.Length > 0 ? track.Time % track.Length : track.Time):0.000}";
    }

    public void UpdateContinuousPlay()
    {
        if (currContinuousData is not { isContinuousPlay: true } sequence) return;
        if (sequence.continuousPlayAnim.Length == 0) PlaySection();
        // Waits until the track reaches the section's end, where an end of 0 or less means the
        // motion's full length. A section from 0.5 to 1.2 ends once the time is at least 1.2; with
        // an end of 0 and a motion of 2 seconds it ends at 2. Without a track the section counts
        // as over.
        if (currSkeletalChara!.Track() is { } track && track.Time < (Section().endTime is > 0 and var end ? end : track.Length)) return;
        // With three sections the index goes from 2 to 3 after the last one, which leads to the
        // else branch. If the toggle is on there, the sequence stays active and the next call
        // starts section 0, which also sets the time scale back to 1.
        if (++sequence.continuousPlayIndex < sequence.continuousPlayList.Count) PlaySection();
        else
        {
            sequence.ResetPlayStatus();
            // The last pose stays.
            (sequence.isContinuousPlay, currSkeletalChara.TimeScale) = (animLoopToggle.IsChecked, 0);
        }

        ContinuousPlayData Section() => sequence.continuousPlayList[sequence.continuousPlayIndex];

        void PlaySection()
        {
            sequence.continuousPlayAnim = currAnimName = Section().animName;
            PlaySkeletalAnimBase(Section().startTime);
        }
    }

    public void ReflectCameraAzimuthAngle()
    {
        // An exact comparison is enough, since the stored angle is a copy of the one read before.
        // Nothing is written while the camera keeps its direction.
        if (Engine.Camera.Main is not Camera camera || camera.Transform.LocalEuler.Y == currCameraAzimuthAngle) return;
        currCameraAzimuthAngle = camera.Transform.LocalEuler.Y;
        foreach (var turned in (SceneObject[])[guide, skeletalCharactersRoot])
            turned.Transform.LocalEuler = turned.Transform.LocalEuler with { Y = currCameraAzimuthAngle };
    }

    [Callable]
    public void ChangeOpenMenu()
    {
        menuObj.SetActive(!menuObj.ActiveSelf);
        // Rows are not filled while the menu is closed, so opening it has to catch up, for
        // instance after a change of figure.
        StartRoutine(UpdateContinuousStatusScrollView());
    }

    [Callable]
    public void ContinuousPlaySkeletalAnime()
    {
        // Only prepares the start, which follows in the next UpdateContinuousPlay. An empty list
        // is refused because that method reads the section at index 0 without a check.
        if (currContinuousData is not { continuousPlayList.Count: > 0 } sequence) return;
        sequence.ResetPlayStatus();
        sequence.isContinuousPlay = true;
    }

    [Callable]
    public void AddContinuousPlayStatus()
    {
        // Sections are numbered from 1 in list order, and the list only grows at its end or is
        // cleared as a whole. So number 3 is at index 2, which UpdateContinuousPlayStatus relies
        // on.
        if (currContinuousData?.continuousPlayList is not { } sections || ReadSection(sections.Count + 1) is not { } section) return;
        sections.Add(section);
        StartRoutine(UpdateContinuousStatusScrollView());
    }

    [Callable]
    public void UpdateContinuousPlayStatus()
    {
        if (!currContinuousPlayStatus.Exists() || ReadSection(currContinuousPlayStatus.continuousPlayData.no) is not { } section) return;
        currContinuousPlayStatus.Setup(this, currContinuousData!.continuousPlayList[section.no - 1] = section);
    }

    [Callable]
    public void ClearContinuousPlayStatus()
    {
        if (currContinuousData is null) return;
        // The marker is a child of the selected row, so it goes back to the menu before the rows
        // are removed.
        ChangeContinuousPlayData(null);
        // Has to end together with the list, or the next frame would look up a section in an empty
        // one.
        currContinuousData.isContinuousPlay = false;
        currContinuousData.continuousPlayList.Clear();
        continuousStatusScroll.Clear();
    }

    /// <summary>
    /// Gives null if either time cannot be read as a number; both callers then change nothing.
    /// </summary>
    private ContinuousPlayData? ReadSection(int number) =>
        startTimeInput.TryRead(out float start) && endTimeInput.TryRead(out float end)
            ? new(number, skeletalAnimNamePopup.Value, start, end) : null;

    public IEnumerator UpdateContinuousStatusScrollView()
    {
        if (!menuObj.ActiveSelf || currContinuousData is null) yield break;
        ChangeContinuousPlayData(null);
        continuousStatusScroll.Refill<ContinuousPlayStatus, ContinuousPlayData>(
            currContinuousData.continuousPlayList, (row, section) => row.Setup(this, section));
    }

    /// <summary>Selects a row; the selected one, or none, ends the selection.</summary>
    public void ChangeContinuousPlayData(ContinuousPlayStatus? row)
    {
        currContinuousPlayStatus = row == currContinuousPlayStatus ? null : row;
        playStatusSelectObj.SetParent(currContinuousPlayStatus.Exists() ? currContinuousPlayStatus.SceneObject : menuObj, keepWorld: false);
        playStatusSelectObj.Transform.LocalPosition = Vector3.Zero;
        playStatusSelectObj.SetActive(currContinuousPlayStatus.Exists());
    }
}
