using Framework.Actions;
using Framework.Extensions;

/// <summary>A bird on one of several perches: at a press it flies to another one. It is drawn facing left.</summary>
[Saved]
public class BirdPlaceToPlace : Prop
{
    private const float SECONDS_A_UNIT = 0.3f; // sideways

    public Transform[] places = [];
    public Clickable? clickable; // the bird; by default the one beside it
    public AnimationCurve? curve; // how it rises and sinks on its way
    public AudioClip? birdSound;
    public bool startOnAwake = true; // it flies as soon as the child comes in
    public bool multipleBirds; // the perches have flags that say which are taken
    public FrameworkEvent onFlyingStarted = new();
    public FrameworkEvent onFlyingEnd = new();

    private int newIndex;
    private int lastIndex = -1;
    private bool _isFlying;
    private AudioController? _flight;
    private ActionTransform? _flapping;

    private Transform Bird => clickable!.Transform;

    protected override void WhenCreated()
    {
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        if (clickable is null) return;
        lastIndex = Array.FindIndex(places, perch => perch == Bird.Parent);
        if (startOnAwake) Fly();
    }

    protected override void Start()
    {
        WhenPressed(clickable, Fly);
        _flight = this.AllocateLoop(birdSound);
        _flapping = GetComponentBelow<ActionTransform>();
        BeforeSave(() => Bird.KillTweens(complete: _isFlying)); // or it would be saved in the air, out of reach of every finger
    }

    private void Fly()
    {
        if (_isFlying || ChoosePerch() is not { } perch) return;
        _isFlying = true;
        _flapping?.Execute();
        clickable!.clickableCollider.IsEnabled = false;

        newIndex = Array.IndexOf(places, perch);
        if (multipleBirds)
        {
            SetTaken(newIndex, true);
            SetTaken(lastIndex, false);
        }
        Bird.LocalScale = new Vector3(perch.X > Bird.X ? -1 : 1, 1, 1);
        if (Bird != Transform) Bird.SetParent(Transform);
        float seconds = MathF.Abs(perch.X - Bird.X) * SECONDS_A_UNIT;
        Bird.TweenX(perch.X, seconds).Eased(Ease.Linear);
        Bird.TweenY(perch.Y, seconds).Eased(curve).WhenComplete(Land);

        onFlyingStarted?.Invoke();
        _flight?.Play();
        lastIndex = newIndex;
    }

    private void Land()
    {
        _isFlying = false;
        _flight?.Stop();
        _flapping?.Halt(finish: false);
        Bird.SetParent(places[newIndex]);
        clickable!.clickableCollider.IsEnabled = true;
        onFlyingEnd?.Invoke();
    }

    /// <summary>None if all others are taken: then it stays where it is.</summary>
    private Transform? ChoosePerch()
    {
        Transform[] free = [.. places.Where((perch, i) => perch != null && i != lastIndex && !(multipleBirds && IsTaken(perch)))];
        return free.Length == 0 ? null : free[Chance.Range(0, free.Length)];
    }

    private static bool IsTaken(Transform perch) => perch.GetComponent<DataHolderBool>() is { values: [true, ..] };

    private void SetTaken(int index, bool isTaken) =>
        places.ElementAtOrDefault(index).OrNone()?.GetComponent<DataHolderBool>()?.SetValue(isTaken, 0, add: true);
}
