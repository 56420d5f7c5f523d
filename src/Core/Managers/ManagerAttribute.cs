namespace Framework.Core.Managers;

/// <summary>Says of a manager whether the runner uses its one asset as it is (unique) or makes a copy for each run.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ManagerAttribute(bool isUnique) : Attribute
{
    public bool IsUnique { get; set; } = isUnique;
}
