namespace Framework.Extensions;

/// <summary>What one thing can do with piles.</summary>
public interface IDraggableStackableStack
{
    void BuildEditorStack();

    /// <summary>Puts it on that one, without asking.</summary>
    void AddToStack(DraggableStackableBase below);

    bool ShouldGoIntoStack(DraggableStackableBase top);
}
