namespace Framework.Core;

/// <summary>
/// The options (in code: properties) that a group of games must have, so that a view can show the group. Nothing in the game uses this
/// class.
/// </summary>
public class RequiredPropertiesList
{
    private readonly List<(Type? Kind, string Key)> _requiredProperties = []; // Kind is null if any kind will do

    /// <summary>Requires an option of one kind.</summary>
    public void Add<T>(string key) where T : DynamicProperty => _requiredProperties.Add((typeof(T), key));

    /// <summary>Requires an option of any kind.</summary>
    public void AddUntyped(string key) => _requiredProperties.Add((null, key));

    /// <summary>Returns whether a group has all these options.</summary>
    /// <param name="missing">The first option that the group lacks, or has only as another kind. Both values are null if none is.</param>
    public bool HaveRequiredProperties(GamesGroup group, out (Type? Kind, string? Key) missing)
    {
        foreach ((Type? kind, string key) in _requiredProperties)
        {
            bool isThere = group.TryGetProperty(key, out DynamicProperty? found);
            bool isRightKind = kind is null || kind.IsInstanceOfType(found);
            if (isThere && isRightKind) continue;
            missing = (kind, key);
            return false;
        }
        missing = default;
        return true;
    }
}
