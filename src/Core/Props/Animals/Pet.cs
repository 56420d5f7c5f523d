namespace Framework.Extensions.Pets;

/// <summary>An animal that a child can carry.</summary>
public abstract class Pet : Behaviour;
