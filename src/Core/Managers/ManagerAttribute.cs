namespace Framework.Core.Managers;

/// <summary>
/// Says how the <see cref="ManagerRunner"/> uses a manager, which is an asset. A unique one is used as it is. Of any other, each run of the
/// game gets a copy. This must agree with the list of the runner that holds the manager.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ManagerAttribute(bool isUnique) : Attribute
{
    public bool IsUnique { get; set; } = isUnique;
}
