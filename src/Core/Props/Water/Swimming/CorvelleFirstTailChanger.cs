using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// An underwater booth in which a person changes their fish tail. Its two buttons go forwards and backwards through the tails that nobody
/// wears.
/// </summary>
public class CorvelleFirstTailChanger : Prop
{
    private const float CHANGE_SECONDS = 2;

    public ParticleSystemEntity? leftPs; // foam that hides the change
    public ParticleSystemEntity? rightPs;
    public Clickable leftButton = null!;
    public Clickable rightButton = null!;
    public AudioClip? sound; // heard when the new tail is there
    public AudioClip? bubblesSound; // heard during the change
    public Socket socket = null!; // holds the person
    public BoxCollider2D? blocker; // keeps fingers from taking the person out during a change

    private AudioController? _successAudio;
    private AudioController? _bubblesAudio;
    private CorvelleManager? _tails; // knows all tails, and puts them on
    private Work _change = null!;
    private int _tailIndex; // among the tails that were free at the last change
    private int _direction; // 1 for the next tail, -1 for the previous one

    protected override void Start()
    {
        _bubblesAudio = this.AllocateHere(bubblesSound);
        _successAudio = this.AllocateHere(sound);
        _tails = ManagerRunner.Find<CorvelleManager>();
        _change = new Work(this, IE_ChangeTail, () => SetReady(true)) { WhenInterrupted = Work.Interruption.BreaksOff };
        WhenPressed(leftButton, () => BeginChange(-1));
        WhenPressed(rightButton, () => BeginChange(1));
        SetReady(true);
    }

    private void BeginChange(int direction)
    {
        if (_tails == null || socket.Count == 0 || _change.IsOn) return;
        _direction = direction;
        _change.Begin();
    }

    private IEnumerator IE_ChangeTail()
    {
        _bubblesAudio.OrNone()?.Play();

        // Dolls and pets have no tail. They get only the sound, and a finger may take them out at any time.
        if (socket.GetComponentBelow<CharacterController>() is not { } person) yield break;
        if (person.GetComponentBelow<CharacterFishTail>() is not { } worn) yield break;

        SetReady(false);
        List<CharacterFishTail> choice = FindTailsFor(person.age, worn.Name);
        if (leftPs != null && rightPs != null)
        {
            leftPs.Play();
            rightPs.Play();
        }
        yield return Wait.Seconds(CHANGE_SECONDS);

        _successAudio.OrNone()?.Play();
        StepThrough(choice);
        if (person != null && choice.ElementAtOrDefault(_tailIndex) is { } tail) _tails!.EquipTail(person, tail);
    }

    /// <summary>Moves on to the next or previous tail. After the last one comes the first.</summary>
    private void StepThrough(List<CharacterFishTail> choice)
    {
        _tailIndex += _direction;
        if (_tailIndex < 0) _tailIndex = choice.Count - 1;
        else if (_tailIndex >= choice.Count) _tailIndex = 0;
    }

    /// <summary>Finds the tails that nobody wears. If there are none, finds all but the one that this person wears.</summary>
    private List<CharacterFishTail> FindTailsFor(CharacterAge age, string wornName)
    {
        List<CharacterFishTail> free = _tails!.GetUnusedTails(age);
        return free.Count > 0 ? free : [.. _tails.corvelleManagerData!.TailsFor(age).Where(tail => tail.Name != wornName)];
    }

    private void SetReady(bool isReady)
    {
        leftButton.GetComponent<CircleCollider2D>()?.IsEnabled = isReady;
        rightButton.GetComponent<CircleCollider2D>()?.IsEnabled = isReady;
        blocker.OrNone()?.IsEnabled = !isReady;
    }
}
