namespace Framework.Extensions;

/// <summary>Puts one item onto others of its kind, so that they make a pile. Each item that can lie on a pile has such an object.</summary>
public interface IDraggableStackableStack
{
    /// <summary>
    /// Makes the pile that content has listed in the item's <see cref="DraggableStackableBase.editorStack"/>, if there is one.
    /// </summary>
    void BuildEditorStack();

    /// <summary>Puts the item onto another one, without asking whether it may lie there.</summary>
    void AddToStack(DraggableStackableBase below);

    /// <summary>Returns whether the item may lie on another one.</summary>
    /// <param name="below">The top of a pile, or an item that stands alone.</param>
    bool ShouldGoIntoStack(DraggableStackableBase below);
}
