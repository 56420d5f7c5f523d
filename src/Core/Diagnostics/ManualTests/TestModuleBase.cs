using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>A test that a tester starts by hand, on the things of the room.</summary>
public abstract class TestModuleBase
{
    protected TestModuleBase(ManagerRunner managerRunner) => HandleStart(managerRunner);

    /// <summary>All that can be carried here, but for people and what is on them.</summary>
    public List<Draggable> GetEveryLegitDraggableFromScene() =>
        Scenes.FindComponents<Draggable>(includeInactive: true).FindAll(IsLegit);

    protected static bool IsLegit(Draggable draggable) =>
        draggable.supportCollider is { IsEnabled: true }
        && draggable.GetComponentBelow<CharacterController>(includeInactive: true) == null
        && draggable.GetComponentAbove<CharacterController>() == null;

    /// <summary>Whether a child could put it into a bin: not what a machine keeps from all fingers, and would miss.</summary>
    protected static bool IsThrowable(Draggable draggable) =>
        draggable.GetComponent<DraggableSocketHandler>() is { CurrentSocket: not { disableElements: true } } handler &&
        handler.HasTag(SocketTagValues.SANITARY_TRASHCAN) is not null;

    protected virtual void HandleStart(ManagerRunner managerRunner) { }
}
