namespace Framework.Core.Managers;

/// <summary>
/// Notes in which list of the <see cref="ManagerRunner"/> a manager belongs. Unique managers are used as they are, and all others are
/// copied for each run of the game. In the game, the lists decide. Only tests read this attribute.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ManagerAttribute(bool isUnique) : Attribute
{
    public bool IsUnique { get; set; } = isUnique;
}
