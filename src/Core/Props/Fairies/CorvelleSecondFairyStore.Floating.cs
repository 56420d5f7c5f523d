using Framework.Extensions;

namespace Framework.Custom;

// This part of the fairy's chest is about the spell on all that lies on the floor while the fairy flies through the room. Each thing
// trembles, rises, and floats until a finger takes it or the fairy is home.
public partial class CorvelleSecondFairyStore
{
    private const float TREMBLE_HEIGHT = 0.03f; // units
    private const int TREMBLES = 2;
    private const float RISE = 1.2f; // units from the floor to the lowest point of the floating
    private const float FLOATING_HEIGHT = 0.35f; // units from the lowest to the highest point

    /// <summary>Finds the floors of the room, and the areas on them in which a thing stays where it was put down.</summary>
    private static IEnumerable<Collider2D> GetAllEdgeColliders() => Scenes.FindComponents<Collider2D>()
        .Where(surface => surface.GameObject.Layer is LayerTable.FLOOR or LayerTable.FLOOR_CHARACTER);

    /// <summary>
    /// Finds the things and people that lie or stand on a floor. What somebody or something holds is not among them: it moves along with
    /// its holder, or stays where it is. Little fairies fly anyway.
    /// </summary>
    private static List<Draggable> GetAllDraggables() =>
    [
        .. GetAllEdgeColliders().Select(surface => surface.GameObject).Distinct()
            .SelectMany(surface => surface.GetComponentsBelow<Draggable>())
            .Where(item => IsLoose(item) && !IsHeld(item) && item.GetComponent<LumaretGlisk>() is null),
    ];

    private static bool IsLoose(Draggable item)
    {
        bool isFloating = item.ignoreGravity; // for example somebody who has eaten a magic sweet
        return !item.IsInHand && !isFloating && item.draggableRigidbody2D.OrNone() is { IsSimulated: true };
    }

    private static bool IsHeld(Draggable item) => item.Transform.Parent is { } holder &&
        (holder.GetComponentAbove<SocketBase>() is not null || holder.GetComponentAbove<Draggable>() is not null);

    /// <summary>Returns whether a thing was used up, or was taken by something other than a finger.</summary>
    private static bool IsGone(Draggable item) =>
        item == null || item is not { GameObject.IsActiveInHierarchy: true, draggableRigidbody2D.IsSimulated: true, Surface: not null };

    private void StartFloatingItems()
    {
        foreach (Draggable item in GetAllDraggables())
        {
            float ground = item.GroundY; // before the routine lifts the thing
            Routine? levitation = StartRoutine(IE_Float(item));
            floatingItemList.Add(new DraggableWithCoroutines(item, levitation) { Ground = ground });
            item.onPointerDown += LetPressedItemFall;
        }
    }

    private IEnumerator IE_Float(Draggable item)
    {
        item.EndFall();
        item.ignoreGravity = true;
        CharacterController? person = item.GetComponent<CharacterController>();
        person?.LimbsSetActive(false, setToDefault: false);

        int sortingOrder = item.sortingGroup.SortingOrder;
        Vector3 floor = item.Transform.Position;
        Vector3 trembleTop = floor + new Vector3(0, TREMBLE_HEIGHT, 0);
        float trembleSeconds = person is null ? Chance.Range(0.4f, 0.6f) : Chance.Range(2.4f, 2.8f); // for all trembles together
        float secondsEachWay = trembleSeconds / (2 * TREMBLES);
        for (int i = 0; i < TREMBLES; i++)
        {
            yield return IE_Move(floor, trembleTop, secondsEachWay);
            yield return IE_Move(trembleTop, floor, secondsEachWay);
        }

        Vector3 low = floor + new Vector3(0, RISE, 0);
        Vector3 high = low + new Vector3(0, FLOATING_HEIGHT, 0);
        yield return IE_Move(floor, low, DrawFloatingSeconds());
        float floatingSeconds = DrawFloatingSeconds();
        while (!IsGone(item))
        {
            yield return IE_Move(low, high, floatingSeconds);
            yield return IE_Move(high, low, floatingSeconds);
            yield return Wait.NextFrame;
        }
        LetFall(item); // whatever has the thing now may let it fall later, which it couldn't under the spell

        static float DrawFloatingSeconds() => Chance.Range(2.1f, 3.1f);

        IEnumerator IE_Move(Vector3 from, Vector3 to, float seconds)
        {
            float passed = 0;
            while (passed < seconds && !IsGone(item))
            {
                item.Rest(); // otherwise a thing that rolls would fall as soon as it leaves the floor
                yield return Wait.NextFrame;
                passed += Time.Delta;
                if (IsGone(item)) break;
                item.Transform.Position = Vector3.Lerp(from, to, Maths.Clamp01(passed / seconds));
                item.sortingGroup.SortingOrder = sortingOrder; // the floor sorts by height, and would draw the thing behind the furniture
            }
        }
    }

    private void LetPressedItemFall(DownInputData press) => LetFall(press.target as Draggable);

    /// <summary>Ends the spell on a thing. If it doesn't float, nothing happens.</summary>
    private void LetFall(Draggable? item)
    {
        int index = floatingItemList.FindIndex(floating => floating.floatingDraggable == item);
        if (index < 0) return;
        DraggableWithCoroutines floating = floatingItemList[index];
        floatingItemList.RemoveAt(index);
        StopRoutine(floating.Levitation);
        Release(floating);
    }

    /// <summary>Ends the spell on all things, and the fairy's flight.</summary>
    private void ClearFloatingItems()
    {
        StopAllRoutines(); // those that move the things, and the one that moves the fairy
        foreach (DraggableWithCoroutines floating in floatingItemList) Release(floating);
        floatingItemList.Clear();
    }

    private void Release(DraggableWithCoroutines floating)
    {
        if (floating.floatingDraggable.OrNone() is not { } item) return;
        item.onPointerDown -= LetPressedItemFall;
        item.ignoreGravity = false;
        item.GetComponent<CharacterController>()?.LimbsSetActive(true, setToDefault: false);
        if (!IsGone(item)) item.FallBackTo(floating.Ground);
    }

    /// <summary>A thing that floats. The save format contains this class, but a save never contains such a thing.</summary>
    [Saved]
    public class DraggableWithCoroutines
    {
        public Draggable? floatingDraggable;

        public DraggableWithCoroutines() { }

        public DraggableWithCoroutines(Draggable draggable, Routine? levitation)
        {
            floatingDraggable = draggable;
            Levitation = levitation;
        }

        /// <summary>What moves the thing.</summary>
        internal Routine? Levitation { get; }

        /// <summary>The height of the ground on which the thing lay.</summary>
        internal float Ground { get; init; }
    }
}
