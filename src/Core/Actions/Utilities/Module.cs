namespace Framework.Actions;

/// <summary>A small piece of behaviour that a prop holds in a field and calls itself.</summary>
public class Module;
