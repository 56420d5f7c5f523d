using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>A group of actions on the tester's panel (<see cref="ManualTest"/>), which do something with the things in the room.</summary>
public abstract class TestModuleBase
{
    protected TestModuleBase(ManagerRunner managerRunner) => HandleStart(managerRunner);

    /// <summary>Returns all things in the room, without the people and what they wear or carry.</summary>
    public List<Draggable> GetEveryLegitDraggableFromScene() =>
        Scenes.FindComponents<Draggable>(includeInactive: true).FindAll(IsFreeThing);

    /// <summary>Whether this is a thing, and neither a person nor on one.</summary>
    protected static bool IsFreeThing(Draggable draggable) =>
        draggable.supportCollider is { IsEnabled: true }
        && draggable.GetComponentBelow<CharacterController>(includeInactive: true) == null
        && draggable.GetComponentAbove<CharacterController>() == null;

    /// <summary>
    /// Whether a child could put the thing into a bin. This leaves out what a machine holds so that no finger can take it: the machine
    /// would not work without it.
    /// </summary>
    protected static bool IsThrowable(Draggable draggable)
    {
        if (draggable.GetComponent<DraggableSocketHandler>() is not { } handler) return false;
        bool isLocked = handler.CurrentSocket is { disableElements: true };
        return !isLocked && handler.HasTag(SocketTagValues.SANITARY_TRASHCAN) is not null;
    }

    /// <summary>Finds the managers that the group needs. The constructor calls this.</summary>
    protected virtual void HandleStart(ManagerRunner managerRunner) { }
}
