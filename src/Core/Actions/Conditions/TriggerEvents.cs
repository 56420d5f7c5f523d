using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A spot that notices who comes and goes: the mat that rings, the door that opens by itself.</summary>
[Saved]
public sealed partial class TriggerEvents : Behaviour
{
    public TriggerType triggerType;
    public RaycastType raycastType;
    public LayerMask raycastMask;
    public Vector2 raycastSize = Vector2.One; // a circle's radius is its x
    public float raycastCooldown = 0.1f; // seconds between two looks
    public Vector2 raycastOffset;
    public Module[] modules = [];

    private readonly List<Hit2D> hits = [];
    private readonly List<GameObject> oldHits = [];
    private readonly List<GameObject> newHits = [];
    private readonly List<GameObject> correctHits = []; // an object once for each module that it passed on entering
    private float time; // of the next look

    /// <summary>By the contacts of its own trigger colliders, or by looking into an area every so often.</summary>
    public enum TriggerType { Collider2D, Raycast2D }

    public enum RaycastType { Circle, Rectangle }

    protected override void WhenTriggerEntered(Collider2D other) => Report(other, isEntering: true);

    protected override void WhenTriggerLeft(Collider2D other) => Report(other, isEntering: false);

    protected override void Update(float seconds)
    {
        if (triggerType != TriggerType.Raycast2D || modules is null || Time.Now < time) return;
        time = Time.Now + raycastCooldown;
        Look();
        ReportExits();
        ReportEntries();
    }

    /// <summary>Appends a module for the visitors that pass the conditions, or for all, and gives it to be wired.</summary>
    public Module AddVisitors(RawConditions.Block? conditions = null)
    {
        modules = [.. modules, new Module
        {
            conditions = conditions ?? new(),
            enterEvents = new(),
            exitEvents = new(),
            enterSendTarget = new(),
            exitSendTarget = new(),
        }];
        return modules[^1];
    }

    public void ActivateModule(int index, bool active) => modules?.ElementAtOrDefault(index)?.enabled = active;

    public void ToggleModule(int index) => modules?.ElementAtOrDefault(index)?.enabled ^= true;

    /// <summary>Forgets who is inside, so that they all enter again at the next look.</summary>
    public void Clear() => oldHits.Clear();

    private void Report(Collider2D other, bool isEntering)
    {
        if (!IsEnabled || triggerType != TriggerType.Collider2D || other == null) return;
        GameObject visitor = other.GameObject;
        foreach (Module? module in modules ?? [])
        {
            if (module is not { enabled: true }) continue;
            if (!module.Admits(visitor)) return; // unlike in a look, the later modules are not asked
            if (isEntering) module.RaiseEnter(visitor);
            else module.RaiseExit(visitor);
        }
    }

    private void Look()
    {
        Vector2 center = Transform.PositionXY + raycastOffset;
        if (raycastType == RaycastType.Circle) Physics2D.OverlapCircle(center, raycastSize.X, hits, raycastMask);
        else Physics2D.OverlapBox(center, raycastSize, Transform.Angle, hits, raycastMask);

        newHits.Clear();
        foreach (Hit2D hit in hits)
        {
            if (hit.GameObject != GameObject && !newHits.Contains(hit.GameObject)) newHits.Add(hit.GameObject);
        }
    }

    private void ReportExits()
    {
        using var inside = new Scratch<GameObject>(); // a listener may call Clear
        inside.List.AddRange(oldHits);
        foreach (GameObject visitor in inside.List)
        {
            if (newHits.Contains(visitor)) continue;
            foreach (Module? module in modules)
            {
                if (module is not null && correctHits.Remove(visitor) && visitor.OrNone() is not null) module.RaiseExit(visitor);
            }
            oldHits.Remove(visitor);
        }
    }

    private void ReportEntries()
    {
        foreach (GameObject visitor in newHits)
        {
            if (oldHits.Contains(visitor)) continue;
            foreach (Module? module in modules)
            {
                if (module is not { enabled: true } || !module.Admits(visitor)) continue;
                module.RaiseEnter(visitor);
                correctHits.Add(visitor);
            }
            oldHits.Add(visitor);
        }
    }
}
