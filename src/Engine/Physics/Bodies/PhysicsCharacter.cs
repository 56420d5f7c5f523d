namespace Engine;

/// <summary>Marks an object as a character, so that props can recognise it when it enters them. It does nothing by itself.</summary>
public class PhysicsCharacter : Component;
