namespace Framework.Actions;

/// <summary>A part of a component's work that has a class of its own. The component holds it in a field and calls it.</summary>
public class Module;
