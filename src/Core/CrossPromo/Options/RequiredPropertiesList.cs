namespace Framework.Core;

/// <summary>The options that a view cannot do without.</summary>
public class RequiredPropertiesList
{
    private readonly List<(Type? Kind, string Key)> _requiredProperties = [];

    public void Add<T>(string key) where T : DynamicProperty => _requiredProperties.Add((typeof(T), key));

    /// <summary>One of any kind will do.</summary>
    public void AddUntyped(string key) => _requiredProperties.Add((null, key));

    /// <param name="missing">The first that the group lacks, or has as another kind.</param>
    public bool HaveRequiredProperties(GamesGroup group, out (Type? Kind, string? Key) missing)
    {
        missing = _requiredProperties.Find(required =>
            !group.TryGetProperty(required.Key, out DynamicProperty? found) || required.Kind?.IsInstanceOfType(found) == false);
        return missing.Key is null;
    }
}
