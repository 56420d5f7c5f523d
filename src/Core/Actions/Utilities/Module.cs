namespace Framework.Actions;

/// <summary>
/// A part of a component's work that has a class of its own. The component holds it in a field and calls it. The class is empty, and nothing
/// looks for it: it only marks such parts.
/// </summary>
public class Module;
