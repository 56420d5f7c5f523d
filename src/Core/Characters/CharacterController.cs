namespace Framework.Extensions;

/// <summary>A person that the child can pick up.</summary>
public sealed class CharacterController : CharacterBase;
