namespace Framework.Extensions;

/// <summary>A recorded hierarchy, one module an object. The game only carries it through saves.</summary>
[Saved]
public class StructureData : DataAsset
{
    public bool includeRoot;
    public Module[] modules = [];

    [Saved]
    public class Module
    {
        public string? name;
        public string? parent;
        public int sibling;
        public Vector3 position;
        public Quaternion rotation;
        public Vector3 scale;
        public bool active;
        public int layer;
        public string? tag;
        public ComponentModule[]? comps;
    }

    /// <summary>A component as the name of its type and the JSON of its fields.</summary>
    [Saved]
    public class ComponentModule
    {
        public string? type;
        public string? json;
    }
}
