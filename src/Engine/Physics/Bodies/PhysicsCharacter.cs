namespace Engine;

/// <summary>A mark that props look for on what enters them; it does nothing by itself.</summary>
public class PhysicsCharacter : Component;
