using System.Text.Json.Nodes;

namespace Engine;

/// <summary>
/// Writes a template as JSON, and builds it from there. The text lists the template's objects, each after its parent, with their components
/// and saved fields. <see cref="AssetBundle"/> keeps templates in this form.
/// </summary>
/// <remarks>
/// Such texts come from the web. So they can only use components of the game, and only refer to objects of the same template and to assets.
/// No event can call anything outside the template.
/// </remarks>
internal static class TemplateText
{
    // The keys of the JSON. The other keys are the field names of ObjectRecord. A key that changes breaks all published templates.
    private const string OBJECTS = "Objects";
    private const string COMPONENTS = "Components";
    private const string TYPE = "Type";
    private const string IS_ENABLED = "IsEnabled";
    private const string FIELDS = "Fields";

    private const int NO_PARENT = -1;

    // The most objects and components that a template may have. The game's largest view has 90. A text with 50,000 would halt the game
    // for 15 seconds. If each object lay inside the one before, it would even crash: code that visits children calls itself at each level.
    private const int MAX_PARTS = 1000;

    /// <param name="nameAsset">Returns the name of an asset, or an empty text if the template can't refer to it.</param>
    public static string Write(GameObject root, Func<Object, string> nameAsset)
    {
        List<GameObject> objects = [];
        Collect(root, objects);
        var names = new TemplateNames(objects, nameAsset, findAsset: _ => null);
        var text = new JsonObject { [OBJECTS] = new JsonArray([.. objects.Select(WriteObject)]) };
        return text.ToJsonString(new() { WriteIndented = true });

        JsonNode WriteObject(GameObject written)
        {
            int parent = written == root ? NO_PARENT : objects.IndexOf(written.Transform.Parent!.GameObject);
            JsonNode node = JsonNode.Parse(Json.Write(new ObjectRecord(written, parent)))!;
            node[COMPONENTS] = new JsonArray([.. written.Components.Select(WriteComponent)]);
            return node;
        }

        JsonNode WriteComponent(Component written) => new JsonObject
        {
            [TYPE] = written.GetType().FullName,
            [IS_ENABLED] = (written as ISwitchable)?.IsEnabled ?? true,
            [FIELDS] = JsonNode.Parse(Json.Write(written, names)),
        };
    }

    /// <summary>Builds the template, and returns its topmost object.</summary>
    /// <param name="findAsset">Returns the asset with a name, or null.</param>
    /// <exception cref="FormatException">The text refers to something that doesn't exist, or that a template may not use.</exception>
    public static GameObject Build(string text, Func<string, Object?> findAsset)
    {
        JsonArray nodes = JsonNode.Parse(text)?[OBJECTS]?.AsArray() ?? [];
        if (nodes.Sum(CountParts) > MAX_PARTS) throw new FormatException($"The template has more than {MAX_PARTS} parts.");

        // Fields can refer to any object of the template, so they are set when all objects exist.
        List<GameObject> objects = [];
        List<(Component Component, string Fields)> fieldsToRead = [];
        foreach (JsonNode? node in nodes) BuildObject(node!, objects, fieldsToRead);
        if (objects.Count == 0) throw new FormatException("There is no object in the template.");

        var names = new TemplateNames(objects, nameAsset: _ => "", findAsset);
        foreach (var (component, fields) in fieldsToRead) Json.Overwrite(fields, component, names);
        return objects[0];
    }

    /// <summary>Adds an object and everything below it to the list, parents first.</summary>
    private static void Collect(GameObject next, List<GameObject> objects)
    {
        objects.Add(next);
        foreach (Transform child in next.Transform.ChildList) Collect(child.GameObject, objects);
    }

    private static int CountParts(JsonNode? node) => 1 + (node?[COMPONENTS]?.AsArray().Count ?? 0);

    /// <summary>Builds an object with its components, and adds both to the lists.</summary>
    private static void BuildObject(JsonNode node, List<GameObject> objects, List<(Component Component, string Fields)> fieldsToRead)
    {
        var record = Json.Read<ObjectRecord>(node.ToJsonString());
        bool isRoot = objects.Count == 0;
        bool isParentValid = isRoot ? record.Parent == NO_PARENT : record.Parent >= 0 && record.Parent < objects.Count;
        if (!isParentValid) throw new FormatException($"'{record.Name}' has no parent before it.");

        GameObject built = record.CreateObject(isRoot ? null : objects[record.Parent].Transform);
        objects.Add(built);
        foreach (JsonNode? part in node[COMPONENTS]?.AsArray() ?? [])
            fieldsToRead.Add((AddComponent(built, part!), part![FIELDS]?.ToJsonString() ?? "{}"));
        record.ApplyPose(built.Transform); // after the components, because one of them may have replaced the transform
    }

    private static Component AddComponent(GameObject owner, JsonNode part)
    {
        string name = (string?)part[TYPE] ?? "";
        Type? type = Registry.FindType(name);
        if (type is null or { IsAbstract: true } || !type.IsAssignableTo(typeof(Component)) || !Registry.IsOpenToData(type))
            throw new FormatException($"There is no component '{name}' that a template may have.");

        bool isPlainTransform = type == typeof(Transform); // every new object has one already
        Component component = isPlainTransform ? owner.Transform : owner.Attach(type);
        if (component is ISwitchable switchable) switchable.IsEnabled = (bool?)part[IS_ENABLED] ?? true;
        return component;
    }

    /// <summary>
    /// What the text says about an object, without its components. The names of the fields are keys in the JSON, and must never change.
    /// </summary>
    private sealed class ObjectRecord
    {
        public string Name = "";
        public string Tag = GameObject.UNTAGGED;
        public int Parent = NO_PARENT; // the index of the parent in the list of objects
        public int Layer;
        public bool IsActive = true;
        public bool IsStatic;
        public Vector3 Position;
        public Vector3 Scale = Vector3.One;
        public Quaternion Rotation = Quaternion.Identity;

        public ObjectRecord() { }

        public ObjectRecord(GameObject source, int parent)
        {
            Name = source.Name;
            Tag = source.Tag;
            Parent = parent;
            Layer = source.Layer;
            IsActive = source.IsActiveSelf;
            IsStatic = source.IsStatic;
            Transform pose = source.Transform;
            Position = pose.LocalPosition;
            Rotation = pose.LocalRotation;
            Scale = pose.LocalScale;
        }

        public GameObject CreateObject(Transform? parent) =>
            new(Name, parent) { Tag = Tag, Layer = Layer, IsActiveSelf = IsActive, IsStatic = IsStatic };

        public void ApplyPose(Transform target)
        {
            target.LocalPosition = Position;
            target.LocalRotation = Rotation;
            target.LocalScale = Scale;
        }
    }
}
