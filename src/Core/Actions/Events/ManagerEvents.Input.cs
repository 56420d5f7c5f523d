namespace Framework.Extensions;

// Fingers that touch the screen.
public partial class ManagerEvents
{
    private const float RAY_LENGTH = 0.01f; // units: a ray this short finds what lies at one point

    // The input manager calls these two for every finger.
    public void PointerDown(Vector2 position, int pointerID, int pointerIndex)
    {
        foreach (InputModule module in ModulesFor(position)) module.FingerGoesDown?.Invoke(position);
    }

    public void PointerUp(Vector2 position, int pointerID, int pointerIndex)
    {
        foreach (InputModule module in ModulesFor(position)) module.FingerIsLifted?.Invoke(position);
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

    /// <summary>Finds what is wired to a touch at this position.</summary>
    private IEnumerable<InputModule> ModulesFor(Vector2 position)
    {
        if (!IsEnabled) return [];
        Transform? touched = RayCast(position);
        return Present(inputModules).Where(module =>
        {
            bool isOnObject = module.me != null && module.me == touched;
            return module.type switch
            {
                InputModule.Type.OnMe => isOnObject,
                InputModule.Type.NotOnMe => !isOnObject,
                _ => true,
            };
        });
    }

    /// <summary>What content has wired to fingers.</summary>
    [Saved]
    public class InputModule
    {
        public Type type;
        public Transform? me; // the object that the type is about

        // The save format fixes these names. The properties below say which event each is. Both pass the finger's position in the world.
        public FrameworkEventVector2? events1;
        public FrameworkEventVector2? events2;

        /// <summary>Where a finger must be: anywhere, on one object, or anywhere else. The numbers are saved.</summary>
        public enum Type { Anywhere = 0, OnMe = 1, NotOnMe = 2 }

        internal FrameworkEventVector2? FingerGoesDown => events1;
        internal FrameworkEventVector2? FingerIsLifted => events2;
    }
}
