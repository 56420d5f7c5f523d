using Framework.Extensions;

namespace Framework.Custom;

// The spell on all that lies on the floor, until a finger takes it or the fairy is home.
public partial class CorvelleSecondFairyStore
{
    private const float TREMBLES_BY = 0.03f; // units
    private const float RISES_BY = 1.2f; // units
    private const float BOBS_BY = 0.35f; // units
    private const int TREMBLES = 2;

    /// <summary>What ends a fall, and the areas where a thing stays as it was set down.</summary>
    private static IEnumerable<Collider2D> GetAllEdgeColliders() => Scenes.FindComponents<Collider2D>()
        .Where(surface => surface.GameObject.Layer is LayerTable.FLOOR or LayerTable.FLOOR_CHARACTER);

    /// <summary>Things and people. What somebody or something holds goes along with it, or stays where it is.</summary>
    private static List<Draggable> GetAllDraggables() =>
    [
        .. GetAllEdgeColliders().Select(surface => surface.GameObject).Distinct()
            .SelectMany(surface => surface.GetComponentsBelow<Draggable>())
            .Where(item => IsLoose(item) && !IsHeld(item) && item.GetComponent<LumaretGlisk>() is null),
    ];

    // Who has eaten a magic sweet may float already.
    private static bool IsLoose(Draggable item) =>
        item is { IsInHand: false, ignoreGravity: false } && item.draggableRigidbody2D.OrNone() is { IsSimulated: true };

    private static bool IsHeld(Draggable item) => item.Transform.Parent is { } holder &&
        (holder.GetComponentAbove<SocketBase>() is not null || holder.GetComponentAbove<Draggable>() is not null);

    private void StartFloatingItems()
    {
        foreach (Draggable item in GetAllDraggables())
        {
            float ground = item.Ground;
            floatingItemList.Add(new(item, StartRoutine(FloatingAnimation(item))) { Ground = ground });
            item.onPointerDown += Draggable_onPointerDown;
        }
    }

    private IEnumerator FloatingAnimation(Draggable item)
    {
        item.EndFall();
        item.ignoreGravity = true;
        CharacterController? person = item.GetComponent<CharacterController>();
        person?.LimbsSetActive(false, setToDefault: false);

        int depth = item.sortingGroup.SortingOrder;
        Vector3 low = item.Transform.Position;
        Vector3 high = low + new Vector3(0, TREMBLES_BY, 0);
        float seconds = (person is null ? Chance.Range(0.4f, 0.6f) : Chance.Range(2.4f, 2.8f)) / (2 * TREMBLES);
        for (int i = 0; i < TREMBLES; i++)
        {
            yield return IE_Move(low, high, seconds);
            yield return IE_Move(high, low, seconds);
        }

        Vector3 hover = low + new Vector3(0, RISES_BY, 0);
        Vector3 top = hover + new Vector3(0, BOBS_BY, 0);
        yield return IE_Move(low, hover, SlowSeconds());
        seconds = SlowSeconds();
        while (!IsGone(item))
        {
            yield return IE_Move(hover, top, seconds);
            yield return IE_Move(top, hover, seconds);
            yield return Wait.NextFrame;
        }
        SetFree(item); // at once: whatever has it now may want to let it fall

        static float SlowSeconds() => Chance.Range(2.1f, 3.1f);

        IEnumerator IE_Move(Vector3 from, Vector3 to, float seconds)
        {
            for (float passed = 0; passed < seconds && !IsGone(item);)
            {
                item.Rest(); // what rolls would fall as soon as it leaves the floor
                yield return Wait.NextFrame;
                passed += Time.Delta;
                if (IsGone(item)) break;
                item.Transform.Position = Vector3.Lerp(from, to, Maths.Clamp01(passed / seconds));
                item.sortingGroup.SortingOrder = depth; // the floor draws what is higher behind its furniture
            }
        }
    }

    /// <summary>Used up, or taken by something else than a finger, such as a magic sweet.</summary>
    private static bool IsGone(Draggable item) =>
        item == null || item is not { GameObject.IsActiveInHierarchy: true, draggableRigidbody2D.IsSimulated: true, Surface: not null };

    private void Draggable_onPointerDown(DownInputData press) => SetFree(press.target as Draggable);

    private void SetFree(Draggable? item)
    {
        int index = floatingItemList.FindIndex(entry => entry.floatingDraggable == item);
        if (index < 0) return;
        DraggableWithCoroutines entry = floatingItemList[index];
        floatingItemList.RemoveAt(index);
        StopRoutine(entry.Levitation);
        Release(entry);
    }

    private void ClearFloatingItems()
    {
        StopAllRoutines();
        foreach (DraggableWithCoroutines entry in floatingItemList) Release(entry);
        floatingItemList.Clear();
    }

    private void Release(DraggableWithCoroutines entry)
    {
        if (entry.floatingDraggable.OrNone() is not { } item) return;
        item.onPointerDown -= Draggable_onPointerDown;
        item.ignoreGravity = false;
        item.GetComponent<CharacterController>()?.LimbsSetActive(true, setToDefault: false);
        if (!IsGone(item)) item.FallBackTo(entry.Ground);
    }

    /// <summary>Something that hovers.</summary>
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

        internal Routine? Levitation { get; }

        /// <summary>How high the ground was on which it lay.</summary>
        internal float Ground { get; init; }
    }
}
