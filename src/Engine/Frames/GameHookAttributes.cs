namespace Engine;

/// <summary>
/// The base of attributes for static methods that are called at a certain moment of the game. Such a method has no parameters, and can be
/// private.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class GameHookAttribute : Attribute;

/// <summary>Marks a method that is called at the start of the game, before the first scene is loaded.</summary>
public sealed class BeforeFirstSceneAttribute : GameHookAttribute;

/// <summary>Marks a method that is called at the start of the game, when the first scene has been loaded.</summary>
public sealed class AfterFirstSceneAttribute : GameHookAttribute;

/// <summary>
/// Marks a method that is called at the end of the game, when all objects are destroyed. It resets the static fields of its class, because
/// another game can start in the same process, as in tests.
/// </summary>
public sealed class WhenGameEndsAttribute : GameHookAttribute;
