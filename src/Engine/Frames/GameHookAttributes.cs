namespace Engine;

/// <summary>Marks a static method without parameters that the game calls at one moment of its life.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class GameHookAttribute : Attribute;

/// <summary>Called once at the start, before any object of the first scene exists.</summary>
public sealed class BeforeFirstSceneAttribute : GameHookAttribute;

/// <summary>Called once at the start, when the first scene has loaded.</summary>
public sealed class AfterFirstSceneAttribute : GameHookAttribute;

/// <summary>Called when every object is gone: puts static state back, so that the next game finds none of this one.</summary>
public sealed class WhenGameEndsAttribute : GameHookAttribute;
