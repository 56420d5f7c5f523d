namespace Quorrel;

/// <summary>Makes each saved scene object anew, a root switched off.</summary>
public sealed class GameObjectProvider : HierarchyProvider
{
    public override int Order => 1;

    public override bool CanProvide(Type type) => type == typeof(GameObject);

    protected override void WriteHeader(Object obj, SerializationTree tree)
    {
        // A hint of how large the hierarchy is, which only a root can use, and which our transforms do without.
        Transform transform = ((GameObject)obj).Transform;
        tree.writer.WriteInt(transform.Parent == null ? transform.HierarchyCount : 1);
        tree.writer.WriteString(obj.Name);
    }

    protected override Object Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags)
    {
        tree.reader.OfsetPosition(sizeof(int));
        var gameObject = new GameObject(tree.reader.ReadStringField() ?? "");
        if ((flags & DeserializeLoadFlags.RootObjectLoad) != 0) gameObject.IsActiveSelf = false;
        return gameObject;
    }
}
