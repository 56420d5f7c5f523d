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

    /// <summary>
    /// Finds the things and people that lie or stand on a floor. What somebody or something holds is not among them: it moves along with
    /// its holder, or stays where it is. Little fairies fly anyway.
    /// </summary>
    private static List<Draggable> FindThingsOnFloors()
    {
        IEnumerable<GameObject> floors = Scenes.FindComponents<Collider2D>().Select(surface => surface.GameObject)
            .Where(surface => surface.Layer is LayerTable.FLOOR or LayerTable.FLOOR_CHARACTER).Distinct();
        return
        [
            .. floors.SelectMany(floor => floor.GetComponentsBelow<Draggable>())
                .Where(item => IsLoose(item) && !IsHeld(item) && item.GetComponent<LumaretGlisk>() is null),
        ];
    }

    private static bool IsLoose(Draggable item)
    {
        bool isFloating = item.ignoreGravity; // for example somebody who has eaten a magic sweet
        return !item.IsInHand && !isFloating && item.draggableRigidbody2D.OrNone() is { IsSimulated: true };
    }

    private static bool IsHeld(Draggable item)
    {
        if (item.Transform.Parent is not { } parent) return false;
        return parent.GetComponentAbove<SocketBase>() is not null || parent.GetComponentAbove<Draggable>() is not null;
    }

    /// <summary>Returns whether a thing was used up, or was taken by something other than a finger.</summary>
    private static bool IsGone(Draggable item)
    {
        if (item == null || !item.GameObject.IsActiveInHierarchy) return true;
        bool belongsToFloor = item.Surface is not null; // also while it floats
        return !belongsToFloor || item.draggableRigidbody2D is not { IsSimulated: true };
    }

    /// <summary>Makes all things on the floors float.</summary>
    private void CastSpell()
    {
        foreach (Draggable item in FindThingsOnFloors())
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
        float trembleSeconds = person is null ? Chance.Range(0.4f, 0.6f) : Chance.Range(2.4f, 2.8f); // people rise last
        yield return IE_Tremble(item, floor, trembleSeconds, sortingOrder);

        // The thing rises, and floats up and down.
        Vector3 low = floor + new Vector3(0, RISE, 0);
        Vector3 high = low + new Vector3(0, FLOATING_HEIGHT, 0);
        yield return IE_Move(item, floor, low, DrawFloatingSeconds(), sortingOrder);
        float floatingSeconds = DrawFloatingSeconds();
        while (!IsGone(item))
        {
            yield return IE_Move(item, low, high, floatingSeconds, sortingOrder);
            yield return IE_Move(item, high, low, floatingSeconds, sortingOrder);
            yield return Wait.NextFrame;
        }
        LetFall(item); // gives the thing its gravity back, so that its new holder can drop it
    }

    /// <summary>Lets a thing tremble on the floor.</summary>
    /// <param name="sortingOrder">As in <see cref="IE_Move"/>.</param>
    private static IEnumerator IE_Tremble(Draggable item, Vector3 floor, float seconds, int sortingOrder)
    {
        Vector3 top = floor + new Vector3(0, TREMBLE_HEIGHT, 0);
        float secondsEachWay = seconds / (2 * TREMBLES);
        for (int i = 0; i < TREMBLES; i++)
        {
            yield return IE_Move(item, floor, top, secondsEachWay, sortingOrder);
            yield return IE_Move(item, top, floor, secondsEachWay, sortingOrder);
        }
    }

    /// <summary>Draws how long a thing takes to rise, or to float up or down.</summary>
    private static float DrawFloatingSeconds() => Chance.Range(2.1f, 3.1f);

    /// <summary>Moves a thing from one point to another, unless something takes it.</summary>
    /// <param name="sortingOrder">
    /// The order that the thing had on the floor. The floor sorts by height, and would draw a floating thing behind the furniture.
    /// </param>
    private static IEnumerator IE_Move(Draggable item, Vector3 from, Vector3 to, float seconds, int sortingOrder)
    {
        float passed = 0;
        while (passed < seconds && !IsGone(item))
        {
            item.Rest(); // otherwise a thing that rolls would fall as soon as it leaves the floor
            yield return Wait.NextFrame;
            passed += Time.Delta;
            if (IsGone(item)) break;
            item.Transform.Position = Vector3.Lerp(from, to, Maths.Clamp01(passed / seconds));
            item.sortingGroup.SortingOrder = sortingOrder;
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

    /// <summary>Ends the spell on all things.</summary>
    private void EndSpell()
    {
        foreach (DraggableWithCoroutines floating in floatingItemList)
        {
            StopRoutine(floating.Levitation);
            Release(floating);
        }
        floatingItemList.Clear();
    }

    /// <summary>Makes a thing as it was before the spell, and lets it fall if it is still in the air.</summary>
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
