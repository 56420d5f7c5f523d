namespace Framework.Extensions;

/// <summary>
/// A recorded hierarchy of objects. The game never reads one. The type is only kept so that files which contain such records can still be
/// loaded and saved.
/// </summary>
[Saved]
public class StructureData : DataAsset
{
    public bool includeRoot;
    public Module[] modules = [];

    /// <summary>One recorded object.</summary>
    [Saved]
    public class Module
    {
        public string? name;
        public string? parent;
        public int sibling; // the object's place among the children of its parent
        public Vector3 position;
        public Quaternion rotation;
        public Vector3 scale;
        public bool active;
        public int layer;
        public string? tag;
        public ComponentModule[]? comps;
    }

    /// <summary>One component of a recorded object.</summary>
    [Saved]
    public class ComponentModule
    {
        public string? type; // the name of the component's type
        public string? json; // the component's fields
    }
}
