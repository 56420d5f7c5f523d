using Framework.Extensions;

namespace Framework.Diagnostics;

/// <summary>
/// A group of actions on the tester's panel (<see cref="ManualTest"/>). Most of them do something with the things in the room.
/// </summary>
public abstract class TestModuleBase
{
    protected TestModuleBase(ManagerRunner managerRunner) => HandleStart(managerRunner);

    /// <summary>Returns all "legit" things in the room: all but the people and what they wear or carry.</summary>
    public List<Draggable> GetEveryLegitDraggableFromScene() =>
        Scenes.FindComponents<Draggable>(includeInactive: true).FindAll(IsFreeThing);

    /// <summary>Returns whether this is a thing that can stand somewhere, and neither a person nor worn or carried by one.</summary>
    protected static bool IsFreeThing(Draggable draggable)
    {
        bool canStand = draggable.supportCollider is { IsEnabled: true };
        return canStand
            && draggable.GetComponentBelow<CharacterController>(includeInactive: true) == null
            && draggable.GetComponentAbove<CharacterController>() == null;
    }

    /// <summary>
    /// Returns whether a child could put the thing into a bin. They can't if it is locked into a machine, which would not work without it.
    /// </summary>
    protected static bool IsThrowable(Draggable draggable)
    {
        if (draggable.GetComponent<DraggableSocketHandler>() is not { } handler) return false;
        bool isLocked = handler.CurrentSocket is { disableElements: true };
        bool fitsBins = handler.HasTag(SocketTagValues.SANITARY_TRASHCAN) is not null;
        return fitsBins && !isLocked;
    }

    /// <summary>
    /// Finds the managers that the group needs. The constructor of this class calls it, so the constructor of the derived class has not run
    /// yet.
    /// </summary>
    protected virtual void HandleStart(ManagerRunner managerRunner) { }
}
