using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Notices who comes to a spot and who leaves it, such as a door that opens by itself. Visitors are all objects with a collider. Each of
/// <see cref="modules"/> raises events for one kind of them.
/// </summary>
[Saved]
public sealed partial class TriggerEvents : Behaviour
{
    public TriggerType triggerType;

    // The next five are for TriggerType.Raycast2D only, and describe the area in which this component looks for visitors.
    public RaycastType raycastType; // its shape
    public LayerMask raycastMask; // the layers on which visitors are looked for
    public Vector2 raycastSize = Vector2.One; // units: width and height, or for a circle the radius in x
    public float raycastCooldown = 0.1f; // seconds between two looks
    public Vector2 raycastOffset; // units from this object to the middle of the area

    public Module[] modules = []; // null if a save file lacks them

    // These are for TriggerType.Raycast2D only, too.
    private readonly List<Hit2D> _hits = [];
    private readonly List<GameObject> _inside = []; // the visitors that were in the area at the last look
    private readonly List<GameObject> _seen = []; // the visitors that are in the area now
    private readonly List<GameObject> _owedExits = []; // contains a visitor once for each module that has told of its coming
    private float _nextLook; // game time

    /// <summary>How visitors are noticed.</summary>
    public enum TriggerType
    {
        /// <summary>They touch a trigger collider of this object.</summary>
        Collider2D,

        /// <summary>They are in an area in which this component looks every so often.</summary>
        Raycast2D,
    }

    /// <summary>The shape of the area.</summary>
    public enum RaycastType { Circle, Rectangle }

    protected override void WhenTriggerEntered(Collider2D other) => RaiseForContact(other, isEntering: true);

    protected override void WhenTriggerLeft(Collider2D other) => RaiseForContact(other, isEntering: false);

    protected override void Update(float seconds)
    {
        if (triggerType != TriggerType.Raycast2D || modules is null || Time.Now < _nextLook) return;
        _nextLook = Time.Now + raycastCooldown;
        Look();
        RaiseExits();
        RaiseEntries();
    }

    /// <summary>Adds a module for the visitors for whom the conditions hold, or for all visitors.</summary>
    /// <returns>The module, whose events are to be wired.</returns>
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

    public void ToggleModule(int index)
    {
        if (modules?.ElementAtOrDefault(index) is { } module) module.enabled = !module.enabled;
    }

    /// <summary>
    /// Forgets who is inside. At the next look, these visitors count as having come once more. So more modules than before may tell that
    /// they leave.
    /// </summary>
    public void Clear() => _inside.Clear();

    private void RaiseForContact(Collider2D other, bool isEntering)
    {
        if (!IsEnabled || triggerType != TriggerType.Collider2D || other == null) return;
        GameObject visitor = other.GameObject;
        foreach (Module? module in modules ?? [])
        {
            if (module is not { enabled: true }) continue;
            if (!module.IsFor(visitor)) return; // later modules aren't asked, unlike for TriggerType.Raycast2D
            if (isEntering) module.RaiseEnter(visitor);
            else module.RaiseExit(visitor);
        }
    }

    /// <summary>Finds out who is in the area.</summary>
    private void Look()
    {
        Vector2 center = Transform.PositionXY + raycastOffset;
        if (raycastType == RaycastType.Circle) Physics2D.OverlapCircle(center, raycastSize.X, _hits, raycastMask);
        else Physics2D.OverlapBox(center, raycastSize, Transform.Angle, _hits, raycastMask);

        _seen.Clear();
        foreach (Hit2D hit in _hits)
        {
            if (hit.GameObject != GameObject && !_seen.Contains(hit.GameObject)) _seen.Add(hit.GameObject);
        }
    }

    private void RaiseExits()
    {
        using var before = new PooledList<GameObject>(); // a copy, because a listener may call Clear
        before.List.AddRange(_inside);
        foreach (GameObject visitor in before.List)
        {
            if (_seen.Contains(visitor)) continue;

            // As many modules raise their exit events as have raised those for the coming. But these are the first ones of the list: if a
            // visitor was only for the second module, the first one tells that it leaves.
            foreach (Module? module in modules)
            {
                if (module is null) continue;
                bool isExitOwed = _owedExits.Remove(visitor);
                if (isExitOwed && Object.IsAlive(visitor)) module.RaiseExit(visitor);
            }
            _inside.Remove(visitor);
        }
    }

    private void RaiseEntries()
    {
        foreach (GameObject visitor in _seen)
        {
            if (_inside.Contains(visitor)) continue;
            foreach (Module? module in modules)
            {
                if (module is not { enabled: true } || !module.IsFor(visitor)) continue;
                module.RaiseEnter(visitor);
                _owedExits.Add(visitor);
            }
            _inside.Add(visitor);
        }
    }
}
