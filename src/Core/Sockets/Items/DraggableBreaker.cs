namespace Framework.Extensions;

/// <summary>A thing that breaks when it falls.</summary>
public class DraggableBreaker : Behaviour;
