using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A stable door that opens by itself when a person, a horse or a toy comes near, and shuts when nobody is near any more.
/// </summary>
public class CorvelleThreeHorseDoor : Prop
{
    private const float NEAR_DISTANCE = 2; // units
    private const int FRAMES_PER_CHECK = 5;

    public ActionGameObjectAnimator animator = null!; // shows the door opening, from shut to open
    public bool isOpen;

    private readonly List<Draggable> _things = []; // everything in the room that may come near, also people
    private int _framesSinceCheck;

    protected override void Start()
    {
        WhenLoaded(ListThings);
        WhenPutIntoStrip(Forget);
        WhenPulledFromStrip(Remember);
    }

    protected override void Update(float seconds)
    {
        _framesSinceCheck++;
        if (_framesSinceCheck < FRAMES_PER_CHECK) return;
        _framesSinceCheck = 0;

        if (animator.IsRunning) return; // the door can't turn round half way
        bool shouldBeOpen = IsAnythingNear();
        if (isOpen == shouldBeOpen) return;
        isOpen = shouldBeOpen;
        if (isOpen) animator.Execute();
        else animator.Revert();
    }

    private void ListThings()
    {
        _things.Clear();
        _things.AddRange(Scenes.FindComponents<Draggable>(includeInactive: true));
    }

    private bool IsAnythingNear()
    {
        foreach (Draggable thing in _things)
        {
            if (thing == null || !thing.GameObject.IsActiveInHierarchy) continue;
            if (Vector3.DistanceSquared(thing.Transform.Position, Transform.Position) < NEAR_DISTANCE * NEAR_DISTANCE) return true;
        }
        return false;
    }

    private void Forget(CharacterController person) =>
        _things.RemoveAll(thing => thing != null && thing.GameObject == person.GameObject);

    private void Remember(CharacterController person)
    {
        if (person.GetComponent<Draggable>() is { } newcomer && !_things.Contains(newcomer)) _things.Add(newcomer);
    }
}
