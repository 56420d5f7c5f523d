namespace Framework.Extensions;

/// <summary>A thing that does something to the person who gets it.</summary>
public class DraggableContextualObject : Behaviour;
