namespace Framework.Extensions;

/// <summary>Puts one thing on piles.</summary>
public interface IDraggableStackableStack
{
    /// <summary>Piles up the things with which the room is built, if the thing has a list of them.</summary>
    void BuildEditorStack();

    /// <summary>Puts the thing on another one, without asking whether it may lie there.</summary>
    void AddToStack(DraggableStackableBase below);

    /// <summary>Returns whether the thing may lie on another one, which is the top of a pile or stands alone.</summary>
    bool ShouldGoIntoStack(DraggableStackableBase top);
}
