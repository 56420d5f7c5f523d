using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// An underwater booth in which a person gets another fish tail. Its two buttons go forwards and backwards through the tails that nobody
/// wears.
/// </summary>
public class CorvelleFirstTailChanger : Prop
{
    private const float CHANGE_SECONDS = 2;

    public ParticleSystemEntity? leftPs; // foam that hides the change, from the left side
    public ParticleSystemEntity? rightPs; // the foam from the right side
    public Clickable leftButton = null!;
    public Clickable rightButton = null!;
    public AudioClip? sound; // heard when the new tail is there
    public AudioClip? bubblesSound; // heard during the change
    public Socket socket = null!; // holds the person
    public BoxCollider2D? blocker; // keeps fingers from taking the person out during a change

    private AudioController? _successAudio;
    private AudioController? _bubblesAudio;
    private CorvelleManager? _tailManager; // knows all tails, and puts them on
    private Work _change = null!;
    private int _direction; // of the present change: 1 for the next tail, -1 for the previous one

    // The tail that was chosen last, as an index in the list of free tails. That list changes with what people wear, so the next change may
    // skip a tail.
    private int _tailIndex;

    protected override void Start()
    {
        _bubblesAudio = this.AllocateHere(bubblesSound);
        _successAudio = this.AllocateHere(sound);
        _tailManager = ManagerRunner.Find<CorvelleManager>();
        _change = new Work(this, IE_ChangeTail, cleanUp: Open) { WhenInterrupted = Work.Interruption.BreaksOff };
        WhenPressed(leftButton, () => BeginChange(direction: -1));
        WhenPressed(rightButton, () => BeginChange(direction: 1));
        Open();
    }

    private void BeginChange(int direction)
    {
        if (_tailManager == null || socket.Count == 0 || _change.IsOn) return;
        _direction = direction;
        _change.Begin();
    }

    private IEnumerator IE_ChangeTail()
    {
        _bubblesAudio.OrNone()?.Play();

        // Dolls and pets have no tail. They get only the sound, and a finger may take them out at any time.
        if (socket.GetComponentBelow<CharacterController>() is not { } person) yield break;
        if (person.GetComponentBelow<CharacterFishTail>() is not { } worn) yield break;

        Shut();
        List<CharacterFishTail> choice = FindTailsFor(person.age, worn.Name);
        if (leftPs != null && rightPs != null)
        {
            leftPs.Play();
            rightPs.Play();
        }
        yield return Wait.Seconds(CHANGE_SECONDS);

        _successAudio.OrNone()?.Play();
        StepThrough(choice);

        // If there is no tail to choose from, the index is −1 or 0, and finds none.
        if (person != null && choice.ElementAtOrDefault(_tailIndex) is { } tail) _tailManager!.EquipTail(person, tail);
    }

    /// <summary>Moves on to the next or previous tail. After the last one comes the first.</summary>
    private void StepThrough(List<CharacterFishTail> choice)
    {
        _tailIndex += _direction;
        if (_tailIndex < 0) _tailIndex = choice.Count - 1;
        else if (_tailIndex >= choice.Count) _tailIndex = 0;
    }

    /// <summary>Finds the tails that nobody wears. If there are none, finds all but the one that the person in the booth wears.</summary>
    private List<CharacterFishTail> FindTailsFor(CharacterAge age, string wornName)
    {
        List<CharacterFishTail> free = _tailManager!.GetUnusedTails(age);
        return free.Count > 0 ? free : [.. _tailManager.corvelleManagerData!.TailsFor(age).Where(tail => tail.Name != wornName)];
    }

    private void Open() => SetOpen(true);

    /// <summary>Switches the buttons off, and keeps the person in the booth.</summary>
    private void Shut() => SetOpen(false);

    private void SetOpen(bool isOpen)
    {
        leftButton.GetComponent<CircleCollider2D>()?.IsEnabled = isOpen;
        rightButton.GetComponent<CircleCollider2D>()?.IsEnabled = isOpen;
        blocker.OrNone()?.IsEnabled = !isOpen;
    }
}
