using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mouth that sucks in loose toys: each shrinks towards its middle, is gone, and comes back later where it belongs. People,
/// clothes, what lies on a shelf and what somebody holds are safe, and a finger saves whatever it catches in time.
/// </summary>
[Saved]
public class DraggableKiller : Prop
{
    private const float SWALLOWED = 0.5f; // of the progress
    private const float THROAT = 0.2f; // units below its middle
    private const float SPIT_OUT_SECONDS = 0.1f;

    public float cooldownTime = 0.1f; // seconds from one toy to the next
    public AudioClip? sound; // higher for a wide toy than for a tall one
    public SocketTag? ignoreDraggableWithTag; // in spite of its name: only toys that go into such sockets are taken
    public float suckeSpeed = 0.1f; // progress a second

    protected Collider2D? detectionCollider;
    protected bool isCooldown;
    protected AudioController? audioSource;

    private readonly List<Draggable> _victims = [];

    /// <summary>It has got hold of a toy.</summary>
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

    public void StartKilling() => SetKilling(true);

    public void StopKilling() => SetKilling(false);

    public void EndCooldown() => isCooldown = false;

    private void SetKilling(bool isKilling) => (detectionCollider.OrNone() ?? GetComponent<Collider2D>())?.IsEnabled = isKilling;

    private bool MayTake(Draggable toy)
    {
        if (toy.IsInHand || _victims.Contains(toy)) return false;
        if (toy.GetFirstComponentInParent<PlacementCollider>(surface => surface.GameObject.Layer == LayerTable.NON_FLOOR) is not null)
            return false;
        if (toy.GetComponentBelow<Outfit>(includeInactive: true) is not null ||
            toy.GetComponentBelow<DraggableTwins>(includeInactive: true) is not null || toy.HoldsSomebody()) return false;
        return toy.GetComponent<SocketHandlerBase>() is not { } handler ||
            (!handler.InSocket && handler.GetTagData(ignoreDraggableWithTag) is not null);
    }

    private IEnumerator IE_SuckIn(Draggable toy)
    {
        PlaySound(toy);
        toy.SetNullParent();
        toy.sortingGroup.OrNone()?.SortingOrder = 0;
        toy.EndFall();
        toy.Rest();
        toy.onPointerDown += SpitOut;
        _victims.Add(toy);
        OnCaught?.Invoke();

        for (float progress = 0; progress < SWALLOWED;)
        {
            progress += Time.Delta * suckeSpeed;
            yield return Wait.EndOfFrame;
            if (!_victims.Contains(toy)) yield break; // saved by a finger, or swallowed already
            if (!IsAlive(toy)) break;
            Vector2 throat = Transform.PositionXY - new Vector2(0, THROAT);
            toy.Transform.PositionXY = Vector2.Lerp(toy.Transform.PositionXY, throat, Maths.Clamp01(progress));
            toy.Transform.LocalScale = new Vector3(1 - Maths.Clamp01(progress / SWALLOWED));
        }
        Swallow(toy);
    }

    private void PlaySound(Draggable toy)
    {
        if (audioSource == null) return;
        audioSource.Pitch = 3 * Vector3.Normalize(toy.draggableCollider.Bounds.Extents).X;
        audioSource.Play();
    }

    private void Swallow(Draggable toy)
    {
        if (!Forget(toy) || !IsAlive(toy) || !toy.GameObject.IsActiveInHierarchy) return;
        toy.DestroyMe(forever: false, scaleDown: true, deactivate: true);
    }

    // Saved half shrunk, a toy would stay so: nothing would take it again.
    private void SwallowAll()
    {
        foreach (Draggable toy in _victims.ToArray()) Swallow(toy);
    }

    private void SpitOut(DownInputData press)
    {
        if (press.target is not Draggable toy || !Forget(toy)) return;
        toy.TransformScale(1, SPIT_OUT_SECONDS);
        StartRoutine(IE_DropIfOnlyTapped(toy));
    }

    private static IEnumerator IE_DropIfOnlyTapped(Draggable toy)
    {
        while (toy != null && toy.IsInHand) yield return Wait.NextFrame;
        if (toy != null && !toy.WasDragged) toy.BeginFall();
    }

    private bool Forget(Draggable toy)
    {
        toy.onPointerDown -= SpitOut;
        return _victims.Remove(toy);
    }
}
