namespace Framework.Extensions;

public partial class ManagerEvents
{
    private const float RAY_LENGTH = 0.01f; // units

    public void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        foreach (InputModule module in ModulesFor(position)) module.events1?.Invoke(position);
    }

    public void PointerUp(Vector2 position, int pointerID, int pointerIndex)
    {
        foreach (InputModule module in ModulesFor(position)) module.events2?.Invoke(position);
    }

    /// <summary>The object whose collider lies at the position, or none.</summary>
    public Transform? RayCast(Vector2 position)
    {
        using var hits = new Scratch<Hit2D>();
        return Physics2D.CastRay(position, -Vector2.UnitY, hits.List, RAY_LENGTH) > 0 ? hits.List[0].Collider.Transform : null;
    }

    private void InitInputEvents(bool onDestroy)
    {
        if (managerRunner?.GetManager<InputManager>() is not { } input) return;
        input.pointerBeforeDown -= PointerDown;
        input.pointerUp -= PointerUp;
        if (onDestroy || inputModules is not { Length: > 0 }) return;
        input.pointerBeforeDown += PointerDown;
        input.pointerUp += PointerUp;
    }

    private IEnumerable<InputModule> ModulesFor(Vector2 position)
    {
        if (!IsEnabled) return [];
        var touched = new Lazy<Transform?>(() => RayCast(position));
        return Present(inputModules).Where(module => module.type switch
        {
            InputModule.Type.OnMe => IsOn(module.me),
            InputModule.Type.NotOnMe => !IsOn(module.me),
            _ => true,
        });

        bool IsOn(Transform? me) => me != null && touched.Value == me;
    }

    [Saved]
    public class InputModule
    {
        public Type type;
        public Transform? me;
        // A finger goes down, a finger lifts.
        public FrameworkEventVector2? events1;
        public FrameworkEventVector2? events2;

        public enum Type { Anywhere = 0, OnMe = 1, NotOnMe = 2 }
    }
}
