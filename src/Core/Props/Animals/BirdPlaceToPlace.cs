using Framework.Actions;
using Framework.Extensions;

/// <summary>A bird that sits on one of several perches. At a press, it flies to another one. Its picture faces left.</summary>
/// <remarks>Saved worlds know this class without a namespace.</remarks>
[Saved]
public class BirdPlaceToPlace : Prop
{
    private const float SECONDS_PER_UNIT = 0.3f; // of the way to the left or right

    public Transform[] places = []; // the perches
    public Clickable? clickable; // the bird, which is a child of its perch; by default, this object
    public AnimationCurve? curve; // how the bird rises and sinks on its way
    public AudioClip? birdSound; // loops while the bird flies
    public bool startOnAwake = true; // the bird flies off as soon as the child comes in, without a sound or a flap
    public bool multipleBirds; // several birds share the perches; the first value of a perch's DataHolderBool says whether it is taken
    public FrameworkEvent onFlyingStarted = new();
    public FrameworkEvent onFlyingEnd = new();

    private int _perchIndex = -1; // of the perch on which the bird sits, or to which it flies; -1 if it sits elsewhere
    private bool _isFlying;
    private AudioController? _wingSound;
    private ActionTransform? _flapping;

    private Transform Bird => clickable!.Transform;

    protected override void WhenCreated()
    {
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        if (clickable is null) return;
        _perchIndex = Array.FindIndex(places, perch => perch == Bird.Parent);
        if (startOnAwake) Fly();
    }

    protected override void Start()
    {
        WhenPressed(clickable, Fly);
        _wingSound = this.AllocateLoop(birdSound);
        _flapping = GetComponentBelow<ActionTransform>();
        BeforeSave(LandAtOnce);
    }

    // A bird that was saved in the air could never be touched again. If it isn't flying, its other movements just end.
    private void LandAtOnce() => Bird.KillTweens(complete: _isFlying);

    private void Fly()
    {
        if (_isFlying || ChoosePerch() is not { } perch) return;
        _isFlying = true;
        _flapping?.Execute();
        clickable!.clickableCollider.IsEnabled = false;

        int lastIndex = _perchIndex;
        _perchIndex = Array.IndexOf(places, perch);
        if (multipleBirds)
        {
            SetTaken(_perchIndex, true);
            SetTaken(lastIndex, false);
        }
        MoveTo(perch);
        onFlyingStarted?.Invoke();
        _wingSound?.Play();
    }

    private void MoveTo(Transform perch)
    {
        bool fliesRight = perch.X > Bird.X;
        Bird.LocalScale = new Vector3(fliesRight ? -1 : 1, 1, 1);
        if (Bird != Transform) Bird.SetParent(Transform);
        float seconds = MathF.Abs(perch.X - Bird.X) * SECONDS_PER_UNIT;
        Bird.TweenX(perch.X, seconds).Eased(Ease.Linear);
        Bird.TweenY(perch.Y, seconds).Eased(curve).WhenComplete(Land);
    }

    private void Land()
    {
        _isFlying = false;
        _wingSound?.Stop();
        _flapping?.Halt(finish: false);
        Bird.SetParent(places[_perchIndex]);
        clickable!.clickableCollider.IsEnabled = true;
        onFlyingEnd?.Invoke();
    }

    /// <summary>Chooses one of the other perches at random.</summary>
    /// <returns>Null if all of them are taken. The bird then stays where it is.</returns>
    private Transform? ChoosePerch()
    {
        Transform[] free = [.. places.Where((perch, index) => perch != null && index != _perchIndex && !IsTaken(perch))];
        return free.Length == 0 ? null : free[Chance.Range(0, free.Length)];
    }

    private bool IsTaken(Transform perch) => multipleBirds && perch.GetComponent<DataHolderBool>() is { values: [true, ..] };

    /// <param name="index">The index of a perch, or -1 for none.</param>
    private void SetTaken(int index, bool isTaken)
    {
        Transform? perch = places.ElementAtOrDefault(index);
        if (perch != null) perch.GetComponent<DataHolderBool>()?.SetValue(isTaken, index: 0, add: true);
    }
}
