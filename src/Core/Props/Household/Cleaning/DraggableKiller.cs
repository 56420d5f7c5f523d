using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mouth that sucks in loose toys. Each toy shrinks on its way into the mouth and vanishes there, and comes back later where it was at
/// first. A finger can still save a toy that shrinks. People, clothes, and whatever lies on a shelf or is held by somebody are safe.
/// </summary>
[Saved]
public class DraggableKiller : Prop
{
    /// <summary>The progress at which a toy has shrunk to nothing, and is swallowed. It grows from 0 on.</summary>
    public const float SWALLOWING_PROGRESS = 0.5f;

    private const float THROAT_DEPTH = 0.2f; // units below the middle of the mouth
    private const float HIGHEST_PITCH = 3; // of the sound, compared to the clip
    private const float GROWING_SECONDS = 0.1f; // until a toy that a finger has saved has its full size again

    public float cooldownTime = 0.1f; // seconds from one toy to the next
    public AudioClip? sound; // higher for a wide toy than for a tall one

    // Of toys that fit into sockets, the mouth takes only those with this tag. Saves contain the name, which says the opposite.
    public SocketTag? ignoreDraggableWithTag;

    public float suckeSpeed = 0.1f; // by how much a toy's progress grows in a second; with 0.1, it is swallowed after 5 seconds

    protected Collider2D? detectionCollider; // the area of the mouth
    protected bool isCooldown;
    protected AudioController? audioSource;

    private readonly List<Draggable> _shrinkingToys = [];

    /// <summary>The mouth has caught a toy.</summary>
    public event Action? OnCaught;

    protected override void Start()
    {
        audioSource = this.AllocateHere(sound);
        detectionCollider = GetComponent<Collider2D>();
        BeforeSave(SwallowAll);
    }

    protected override void WhenDisabled() => SwallowAll();

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (isCooldown || !IsActiveAndEnabled || other.GetComponent<Draggable>() is not { } toy || !MayTake(toy)) return;
        isCooldown = true;
        CallLater(nameof(EndCooldown), cooldownTime);
        StartRoutine(IE_SuckIn(toy));
    }

    /// <summary>Opens the mouth for toys.</summary>
    public void StartKilling() => SetKilling(true);

    /// <summary>Lets the mouth catch nothing more.</summary>
    public void StopKilling() => SetKilling(false);

    public void EndCooldown() => isCooldown = false;

    private void SetKilling(bool isKilling) => (detectionCollider.OrNone() ?? GetComponent<Collider2D>())?.IsEnabled = isKilling;

    /// <summary>Returns whether a toy is loose and nobody's. If it fits into sockets, it needs the right tag, too.</summary>
    private bool MayTake(Draggable toy)
    {
        if (toy.IsInHand || _shrinkingToys.Contains(toy)) return false;
        if (LiesOnFurniture(toy) || IsWorn(toy) || toy.HoldsSomebody()) return false;
        if (toy.GetComponent<SocketHandlerBase>() is not { } handler) return true;
        bool hasTag = handler.GetTagData(ignoreDraggableWithTag) is not null;
        return hasTag && !handler.InSocket;
    }

    private static bool LiesOnFurniture(Draggable toy) =>
        toy.GetFirstComponentInParent<PlacementCollider>(surface => surface.GameObject.Layer == LayerTable.NON_FLOOR) is not null;

    /// <summary>Whether people wear this: clothes, or something like earrings that shows on both sides.</summary>
    private static bool IsWorn(Draggable toy) =>
        toy.GetComponentBelow<Outfit>(includeInactive: true) is not null ||
        toy.GetComponentBelow<DraggableTwins>(includeInactive: true) is not null;

    private IEnumerator IE_SuckIn(Draggable toy)
    {
        PlaySound(toy);
        TakeOffGround(toy);
        toy.onPointerDown += SpitOut;
        _shrinkingToys.Add(toy);
        OnCaught?.Invoke();

        float progress = 0;
        while (progress < SWALLOWING_PROGRESS)
        {
            progress += Time.Delta * suckeSpeed;
            yield return Wait.EndOfFrame;
            if (!_shrinkingToys.Contains(toy)) yield break; // a finger has saved it, or it was swallowed before a save
            if (!IsAlive(toy)) break;
            Vector2 throat = Transform.PositionXY - new Vector2(0, THROAT_DEPTH);

            // What the toy moves in this frame: it gets faster and faster. With more frames a second, it is at the throat earlier, but it
            // is swallowed at the same time.
            float shareOfWayLeft = Maths.Clamp01(progress);
            toy.Transform.PositionXY = Vector2.Lerp(toy.Transform.PositionXY, throat, shareOfWayLeft);
            toy.Transform.LocalScale = new Vector3(1 - Maths.Clamp01(progress / SWALLOWING_PROGRESS));
        }
        Swallow(toy);
    }

    private static void TakeOffGround(Draggable toy)
    {
        toy.SetNullParent();
        toy.sortingGroup.OrNone()?.SortingOrder = 0;
        toy.EndFall();
        toy.Rest();
    }

    private void PlaySound(Draggable toy)
    {
        if (audioSource == null) return;
        float flatness = Vector3.Normalize(toy.draggableCollider.Bounds.Extents).X; // from 0 for a pole to 1 for a plank on the floor
        audioSource.Pitch = HIGHEST_PITCH * flatness;
        audioSource.Play();
    }

    private void Swallow(Draggable toy)
    {
        if (!Forget(toy) || !IsAlive(toy) || !toy.GameObject.IsActiveInHierarchy) return;
        toy.DestroyMe(forever: false, scaleDown: true, deactivate: true);
    }

    /// <summary>Swallows all toys that are shrinking. Saved like that, they would stay small, and nothing would take them again.</summary>
    private void SwallowAll()
    {
        foreach (Draggable toy in _shrinkingToys.ToArray()) Swallow(toy);
    }

    private void SpitOut(DownInputData press)
    {
        if (press.target is not Draggable toy || !Forget(toy)) return;
        toy.TransformScale(1, GROWING_SECONDS); // to its full size
        StartRoutine(IE_DropIfOnlyTapped(toy));
    }

    private static IEnumerator IE_DropIfOnlyTapped(Draggable toy)
    {
        while (toy != null && toy.IsInHand) yield return Wait.NextFrame;
        if (toy != null && !toy.WasDragged) toy.BeginFall();
    }

    /// <summary>Ends the hold of the mouth on a toy. Returns whether there was any.</summary>
    private bool Forget(Draggable toy)
    {
        toy.onPointerDown -= SpitOut;
        return _shrinkingToys.Remove(toy);
    }
}
