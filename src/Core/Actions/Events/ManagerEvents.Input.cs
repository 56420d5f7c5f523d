namespace Framework.Extensions;

// Fingers that touch the screen.
public partial class ManagerEvents
{
    private const float RAY_LENGTH = 0.01f; // units: a ray this short finds what lies at one point

    public void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        foreach (InputModule module in ModulesFor(position)) module.events1?.Invoke(position);
    }

    public void PointerUp(Vector2 position, int pointerID, int pointerIndex)
    {
        foreach (InputModule module in ModulesFor(position)) module.events2?.Invoke(position);
    }

    /// <returns>The object whose collider is at this position of the world, or null.</returns>
    public Transform? RayCast(Vector2 position)
    {
        using var hits = new PooledList<Hit2D>();
        int count = Physics2D.CastRay(position, -Vector2.UnitY, hits.List, RAY_LENGTH);
        return count > 0 ? hits.List[0].Collider.Transform : null;
    }

    private void ListenToInput()
    {
        if (_managers?.GetManager<InputManager>() is not { } input || inputModules is not { Length: > 0 }) return;
        input.pointerBeforeDown += PointerDown;
        input.pointerUp += PointerUp;
    }

    private void StopListeningToInput()
    {
        if (_managers?.GetManager<InputManager>() is not { } input) return;
        input.pointerBeforeDown -= PointerDown;
        input.pointerUp -= PointerUp;
    }

    private IEnumerable<InputModule> ModulesFor(Vector2 position)
    {
        if (!IsEnabled) return [];
        var touched = new Lazy<Transform?>(() => RayCast(position)); // found only if a module asks for it
        return Present(inputModules).Where(module => module.type switch
        {
            InputModule.Type.OnMe => IsTouched(module.me),
            InputModule.Type.NotOnMe => !IsTouched(module.me),
            _ => true,
        });

        bool IsTouched(Transform? me) => me != null && touched.Value == me;
    }

    /// <summary>What content has wired to fingers.</summary>
    [Saved]
    public class InputModule
    {
        public Type type;
        public Transform? me; // the object that the type is about
        public FrameworkEventVector2? events1; // a finger goes down; raised with its position in the world
        public FrameworkEventVector2? events2; // a finger is lifted; raised with its position in the world

        /// <summary>Where a finger must be: anywhere, on one object, or anywhere else. The numbers are saved.</summary>
        public enum Type { Anywhere = 0, OnMe = 1, NotOnMe = 2 }
    }
}
