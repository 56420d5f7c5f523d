using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A seat under water in which one changes one's fish tail: its two buttons go through those that nobody wears.</summary>
public class CorvelleFirstTailChanger : Prop
{
    private const float CHANGES_FOR = 2; // seconds

    public ParticleSystemEntity? leftPs;
    public ParticleSystemEntity? rightPs;
    public Clickable leftButton = null!;
    public Clickable rightButton = null!;
    public AudioClip? sound;
    public AudioClip? bubblesSound;
    public Socket socket = null!;
    public BoxCollider2D? blocker; // keeps whoever sits there in their seat meanwhile

    private AudioController? ac;
    private AudioController? acBubble;
    private List<CharacterFishTail> unUsedTails = [];
    private int tailIndex;
    private CorvelleManager? corvelleManager;
    private Work _change = null!;
    private int _direction;

    protected override void Start()
    {
        acBubble = this.AllocateHere(bubblesSound);
        ac = this.AllocateHere(sound);
        corvelleManager = ManagerRunner.Find<CorvelleManager>();
        _change = new Work(this, ChangeTail, () => SetReady(true)) { WhenInterrupted = Work.Interruption.BreaksOff };
        WhenPressed(leftButton, LeftButton_onPointerDown);
        WhenPressed(rightButton, RightButton_onPointerDown);
        SetReady(true);
    }

    private void LeftButton_onPointerDown() => BeginChange(-1);

    private void RightButton_onPointerDown() => BeginChange(1);

    private void BeginChange(int direction)
    {
        if (corvelleManager == null || socket.Count == 0 || _change.IsOn) return;
        _direction = direction;
        _change.Begin();
    }

    private IEnumerator ChangeTail()
    {
        acBubble.OrNone()?.Play();
        // A doll has none, and may be taken out again.
        if (socket.GetComponentBelow<CharacterController>() is not { } character) yield break;
        if (character.GetComponentBelow<CharacterFishTail>() is not { } worn) yield break;

        SetReady(false);
        unUsedTails = TailsFor(character.age, worn.Name);
        if (leftPs != null && rightPs != null)
        {
            leftPs.Play();
            rightPs.Play();
        }
        yield return Wait.Seconds(CHANGES_FOR);

        ac.OrNone()?.Play();
        tailIndex += _direction;
        if (tailIndex < 0) tailIndex = unUsedTails.Count - 1;
        else if (tailIndex >= unUsedTails.Count) tailIndex = 0;
        if (character != null && unUsedTails.ElementAtOrDefault(tailIndex) is { } tail) corvelleManager!.EquipTail(character, tail);
    }

    /// <summary>Those that are free; if none is, any but the one that is worn already.</summary>
    private List<CharacterFishTail> TailsFor(CharacterAge age, string worn)
    {
        List<CharacterFishTail> free = corvelleManager!.GetUnusedTails(age);
        return free.Count > 0 ? free : [.. corvelleManager.corvelleManagerData!.TailsFor(age).Where(tail => tail.Name != worn)];
    }

    private void SetReady(bool isReady)
    {
        leftButton.GetComponent<CircleCollider2D>()?.IsEnabled = isReady;
        rightButton.GetComponent<CircleCollider2D>()?.IsEnabled = isReady;
        blocker.OrNone()?.IsEnabled = !isReady;
    }
}
