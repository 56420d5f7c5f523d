namespace Framework.Core;

// The modules that do parts of a thing's work. Each is made once it is needed, because most things in a room are never touched.
public sealed partial class Draggable
{
    private DraggablePlacementFallModuleBase Placement => placementFallModule ??= Initialized(new DraggablePlacementFallModule());

    private DraggableLockToCursorModuleBase Following => lockToCursorModule ??= Initialized(new DraggableLockToCursorModule());

    internal DraggableFallCollidersModuleBase Falling => fallCollidersModule ??= Initialized(new DraggableFallCollidersModule());

    // The next methods make a module at once, if the thing doesn't have it yet.

    public void InitializePlacementModule() => _ = Placement;

    public void InitializeLockToCursorModule() => _ = Following;

    public void InitializeFallModule() => _ = Falling;

    /// <summary>Makes the module that moves the view. Without a room manager there is no view to move, and so no module.</summary>
    public void InitializeCameraMoverModule()
    {
        if (cameraMovementModule is not null || roomManager == null) return;
        cameraMovementModule = new DraggableCameraMovementModule();
        cameraMovementModule.Initialize(this, roomManager);
    }

    public void InitializeRespawnModule()
    {
        if (respawnModule is not null) return;
        respawnModule = Initialized(new DraggableRespawnModule());
        respawnModule.OnRespawnInCurrentParent += RespawnHandler_OnRespawnInCurrentParent;
        respawnModule.OnRespawnInOriginalParent += RespawnHandler_OnRespawnInInOriginalParent;
        respawnModule.OnRespawnInAlternateParent += RespawnHandler_OnRespawnInInAlternateParent;
    }

    private void ReleaseRespawnModule()
    {
        if (respawnModule is null) return;
        respawnModule.StopRespawnProcess();
        respawnModule.OnRespawnInCurrentParent -= RespawnHandler_OnRespawnInCurrentParent;
        respawnModule.OnRespawnInOriginalParent -= RespawnHandler_OnRespawnInInOriginalParent;
        respawnModule.OnRespawnInAlternateParent -= RespawnHandler_OnRespawnInInAlternateParent;
    }

    private T Initialized<T>(T module) where T : DraggableModuleBase
    {
        module.Initialize(this);
        return module;
    }
}
