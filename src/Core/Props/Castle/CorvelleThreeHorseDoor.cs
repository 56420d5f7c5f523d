using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A stable door that opens by itself for whoever or whatever comes near, and shuts when all have gone.</summary>
public class CorvelleThreeHorseDoor : Prop
{
    private const float NEAR = 2; // units
    private const int FRAMES_A_LOOK = 5;

    public ActionGameObjectAnimator animator = null!; // from shut to open
    public bool isOpen;

    private readonly List<Draggable> draggables = [];
    private int frames;

    protected override void Start()
    {
        WhenLoaded(LookRound);
        WhenSomebodyLeaves(MenuCharacter_OnCharacterAdded);
        WhenSomebodyComes(MenuCharacter_OnCharacterRemoved);
    }

    protected override void Update(float seconds)
    {
        if (++frames < FRAMES_A_LOOK) return;
        frames = 0;

        // A run of the door cannot be turned round: whoever comes or goes meanwhile is seen at its end.
        if (animator.IsRunning || IsAnybodyNear() == isOpen) return;
        isOpen = !isOpen;
        if (isOpen) animator.Execute();
        else animator.Revert();
    }

    private void LookRound()
    {
        draggables.Clear();
        draggables.AddRange(Scenes.FindComponents<Draggable>(includeInactive: true));
    }

    private bool IsAnybodyNear()
    {
        foreach (Draggable thing in draggables)
        {
            if (thing != null && thing.GameObject.IsActiveInHierarchy &&
                Vector3.DistanceSquared(thing.Transform.Position, Transform.Position) < NEAR * NEAR) return true;
        }
        return false;
    }

    private void MenuCharacter_OnCharacterAdded(CharacterController person) =>
        draggables.RemoveAll(thing => thing != null && thing.GameObject == person.GameObject);

    private void MenuCharacter_OnCharacterRemoved(CharacterController person)
    {
        if (person.GetComponent<Draggable>() is { } comer && !draggables.Contains(comer)) draggables.Add(comer);
    }
}
