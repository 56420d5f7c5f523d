using System.Text.Json.Nodes;

namespace Engine;

/// <summary>A template as a text: its objects, parents first, each with its components and their saved fields.</summary>
/// <remarks>
/// Who writes such a text can put together what the game's own components do, and no more: only those are found, and whatever is
/// no asset lies in the template itself, so no event reaches beyond it.
/// </remarks>
internal static class TemplateText
{
    private const string OBJECTS = "Objects";
    private const string COMPONENTS = "Components";
    private const string TYPE = "Type";
    private const string IS_ENABLED = "IsEnabled";
    private const string FIELDS = "Fields";
    private const int NO_PARENT = -1;

    // The largest view has 90. With 50,000 the game would stand still for 15 seconds; if each lay in the one before, it would
    // end, for whoever goes through them calls itself.
    private const int MAX_PARTS = 1000;

    public static string Write(GameObject root, Func<Object, string> nameAsset)
    {
        List<GameObject> objects = [];
        Collect(root);
        var names = new TemplateNames(objects, nameAsset, _ => null);
        var text = new JsonObject { [OBJECTS] = new JsonArray([.. objects.Select(WriteObject)]) };
        return text.ToJsonString(new() { WriteIndented = true });

        void Collect(GameObject next)
        {
            objects.Add(next);
            foreach (Transform child in next.Transform.ChildList) Collect(child.GameObject);
        }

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

    /// <summary>Builds the template, and gives its root.</summary>
    /// <exception cref="FormatException">It names what is not there, or what a template may not have.</exception>
    public static GameObject Build(string text, Func<string, Object?> findAsset)
    {
        List<GameObject> objects = [];
        List<(Component Component, string Fields)> toFill = [];
        JsonArray nodes = JsonNode.Parse(text)?[OBJECTS]?.AsArray() ?? [];
        if (nodes.Sum(CountParts) > MAX_PARTS) throw new FormatException($"The template has more than {MAX_PARTS} parts.");
        foreach (JsonNode? node in nodes) BuildObject(node!);
        if (objects.Count == 0) throw new FormatException("There is no object in the template.");

        var names = new TemplateNames(objects, _ => "", findAsset);
        foreach (var (component, fields) in toFill) Json.Overwrite(fields, component, names);
        return objects[0];

        void BuildObject(JsonNode node)
        {
            var record = Json.Read<ObjectRecord>(node.ToJsonString());
            bool hasPlace = objects.Count == 0 ? record.Parent == NO_PARENT : record.Parent >= 0 && record.Parent < objects.Count;
            if (!hasPlace) throw new FormatException($"'{record.Name}' has no parent before it.");

            GameObject built = record.Make(objects.ElementAtOrDefault(record.Parent)?.Transform);
            objects.Add(built);
            foreach (JsonNode? part in node[COMPONENTS]?.AsArray() ?? [])
                toFill.Add((Attach(built, part!), part![FIELDS]?.ToJsonString() ?? "{}"));
            record.Pose(built.Transform);
        }
    }

    private static int CountParts(JsonNode? node) => 1 + (node?[COMPONENTS]?.AsArray().Count ?? 0);

    private static Component Attach(GameObject owner, JsonNode part)
    {
        string name = (string?)part[TYPE] ?? "";
        Type? type = Registry.FindType(name);
        if (type is null or { IsAbstract: true } || !type.IsAssignableTo(typeof(Component)) || !Registry.IsOpenToData(type))
            throw new FormatException($"There is no component '{name}' that a template may have.");
        Component component = type == typeof(Transform) ? owner.Transform : owner.Attach(type);
        if (component is ISwitchable switchable) switchable.IsEnabled = (bool?)part[IS_ENABLED] ?? true;
        return component;
    }

    private sealed class ObjectRecord
    {
        public string Name = "";
        public string Tag = GameObject.UNTAGGED;
        public int Parent = NO_PARENT;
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

        public GameObject Make(Transform? parent) =>
            new(Name, parent) { Tag = Tag, Layer = Layer, IsActiveSelf = IsActive, IsStatic = IsStatic };

        public void Pose(Transform target)
        {
            target.LocalPosition = Position;
            target.LocalRotation = Rotation;
            target.LocalScale = Scale;
        }
    }
}
