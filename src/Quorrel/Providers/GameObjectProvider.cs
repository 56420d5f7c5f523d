namespace Quorrel;

/// <summary>Creates the GameObjects of a load. Those with which the load begins are switched off until everything is loaded.</summary>
public sealed class GameObjectProvider : HierarchyProvider
{
    public override int Order => 1;

    public override bool CanProvide(Type type) => type == typeof(GameObject);

    protected override void WriteHeader(Object obj, SerializationTree tree)
    {
        Transform transform = ((GameObject)obj).Transform;
        int hierarchySize = transform.Parent == null ? transform.TreeSize : 1;
        tree.writer.WriteInt(hierarchySize); // only the file format needs this number: Create skips it
        tree.writer.WriteString(obj.Name);
    }

    protected override Object Create(DeserializationTree tree, Type type, DeserializeLoadFlags flags)
    {
        tree.reader.OfsetPosition(sizeof(int)); // the size of the hierarchy
        var gameObject = new GameObject(tree.reader.ReadStringField() ?? "");
        if ((flags & DeserializeLoadFlags.RootObjectLoad) != 0) gameObject.IsActiveSelf = false;
        return gameObject;
    }
}
