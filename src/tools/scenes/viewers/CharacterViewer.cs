using ONYR.Presentation;

namespace ONYR.Tools;

/// <summary>Shows any unit or enemy as a fight would, in any of its animations and from all sides.</summary>
public sealed class CharacterViewer : ContentViewer
{
    private const int DirectionStep = 45;

    private SkeletalCharacterController? character;
    private List<int> ids = [];
    private bool isSheet;
    private int who, animation, direction = 315;

    /// <summary>All that the character can do, with the attacks that only fights ask for.</summary>
    private List<string> animations = [];

    /// <summary>Where the character stands.</summary>
    [Authored] public SceneObject Stage { get; set; } = null!;
    [Authored] public TextInput Id { get; set; } = null!;
    [Authored] public Label NameLabel { get; set; } = null!;
    [Authored] public Label AnimationLabel { get; set; } = null!;
    [Authored] public Label DirectionLabel { get; set; } = null!;

    /// <summary>Shows units as menus do: large, alive, and to be touched.</summary>
    [Authored] public SpectacleLoader Portrait { get; set; } = null!;

    [Authored] public CutInViewer CutIns { get; set; } = null!;

    [Authored] public CharacterSheet Sheet { get; set; } = null!;

    /// <summary>Makes room for the sheet.</summary>
    [Authored] public SceneObject Controls { get; set; } = null!;

    [Callable] private void NextCharacter(int step) => Show(who + step);

    [Callable]
    private void ChooseCharacter(string text)
    {
        if (int.TryParse(text, out var id) && ids.Contains(id)) Show(ids.IndexOf(id));
    }

    [Callable]
    private void NextAnimation(int step)
    {
        if (!character.Exists()) return;
        animation = (animation + step + animations.Count) % animations.Count;
        Play();
    }

    [Callable]
    private void Turn(int steps)
    {
        direction = (direction + steps * DirectionStep + 360) % 360;
        Play();
    }

    [Callable] private void PlayCutIn() => CutIns.Play(ids[who]);

    /// <summary>Changes between one animation and all of them.</summary>
    [Callable]
    private void ShowSheet()
    {
        isSheet = !isSheet;
        Controls.SetActive(!isSheet);
        Play();
    }

    /// <summary>Changes between the fighter and the large figure.</summary>
    [Callable]
    private void ShowPortrait()
    {
        Portrait.IsActive = !Portrait.IsActive;
        Stage.SetActive(!Portrait.IsActive);
        Show(who);
    }

    protected override void Opened()
    {
        ids = [.. MasterData.Unit.Keys.Order(), .. MasterData.Enemy.Keys.Order()];
        Show(0);
    }

    private void Show(int index)
    {
        if (ids.Count == 0) return;
        who = (index + ids.Count) % ids.Count;
        CutIns.Stop();
        StopRoutine(Build);
        StartRoutine(Build);
    }

    private IEnumerator Build()
    {
        var id = ids[who];
        var generator = SkeletalCharacterGenerator.Instance;
        var unit = MasterData.Unit.GetValueOrDefault(id);
        (Id.Value, NameLabel.Text) = ($"{id}", unit?.name ?? MasterData.Enemy[id].name);
        AnimationLabel.Text = DirectionLabel.Text = "";
        if (Portrait.IsActive)
        {
            if (unit is not null) yield return Portrait.LoadAsync(id, _ => AnimationLabel.Text = "立ち姿");
            yield break;
        }
        SkeletalCharacterController? built = null;
        yield return unit is not null
            ? generator.CreatePlayerCharaAsync(id, Stage, "", null, made => built = made, BattleCharacterGenerator.NoCreateId)
            : generator.CreateEnemyCharaAsync(id, Stage, "", made => built = made, BattleCharacterGenerator.NoCreateId);
        if (character.Exists()) character.SceneObject.Destroy();
        character = built;
        if (!built.Exists()) yield break;
        // The animator would choose animations of its own.
        if (built.Animator.Exists()) built.Animator.Enabled = false;
        built.SceneObject.SetLayer(Stage.Layer, isRecursion: true);
        built.SkeletonAnimation.Transform.Rotation = CutIns.View.Transform.Rotation;
        // Attacks are drawn from the front, which this stands for, and from behind.
        const string drawing = "_225";
        animations = [.. built.AnimNameList.Union(built.SkeletonAnimation.Data!.Motions.Select(motion => motion.Name)
            .Where(name => name.EndsWith(drawing)).Select(name => name[..^drawing.Length]))
            .Where(name => IsDrawn(built.SkeletonAnimation, name))];
        animation = Math.Min(animation, animations.Count - 1);
        Play();
    }

    /// <summary>Characters have the names of all common animations, also of those that they never play and nobody has drawn.</summary>
    private static bool IsDrawn(SkeletonFigure figure, string name)
    {
        var facing = SkeletalFacing.Of(name);
        return Enumerable.Range(0, 360 / DirectionStep)
            .All(step => figure.Has(name + facing.EndingFor(facing.TypeOf(step * DirectionStep))));
    }

    private void Play()
    {
        if (!character.Exists()) return;
        var (sin, cos) = MathF.SinCos(Maths.Radians(direction));
        character.CurrAngle = new(cos, sin);
        character.PlayWithAngleTypeFromName(animations[animation], force: true);
        character.IsActive = !isSheet;
        if (isSheet) Sheet.Show(character, animations);
        else Sheet.Clear();
        (AnimationLabel.Text, DirectionLabel.Text) = (animations[animation], $"{direction}°");
    }
}
