namespace Desktop.Tests;

/// <summary>Marks a static method without parameters that builds a scene, camera included, for the gallery to show.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GallerySceneAttribute : Attribute;
