namespace Framework.Actions;

/// <summary>
/// The base of classes that do one part of a component's work, such as <see cref="ModuleDraggableSnap"/>. The component holds such a part
/// in a field and calls it. The base has no members, because these parts have nothing else in common.
/// </summary>
public class Module;
