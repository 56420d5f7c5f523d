using Framework.UI;

namespace Core.Tests;

/// <summary>The plainest working pieces of a room. Call them inside <c>Build</c>; x and y are the centre.</summary>
public static class Things
{
    /// <summary>A landing edge under the whole room, and a little beyond its ends.</summary>
    public static PlacementCollider AddFloor() => AddShelf(15, 0.5f, width: 34, "Floor");

    /// <summary>An edge that things land on.</summary>
    public static PlacementCollider AddShelf(float x, float y, float width = 2, string name = "Shelf")
    {
        GameObject shelf = AddObject(name, x, y, LayerTable.FLOOR);
        shelf.AddComponent<EdgeCollider2D>().Points = [new(-width / 2, 0), new(width / 2, 0)];
        return shelf.AddComponent<PlacementCollider>();
    }

    /// <summary>Draws it with all that is on it at that depth.</summary>
    public static PlacementCollider WithSortingOrder(this PlacementCollider surface, int order)
    {
        surface.GameObject.AddComponent<SortingGroup>().SortingOrder = order;
        return surface;
    }

    /// <summary>An area of floor where things stay as they are let go.</summary>
    public static PlacementCollider AddRug(float x, float y, float width = 4, float height = 2)
    {
        GameObject rug = AddObject("Rug", x, y, LayerTable.FLOOR);
        AddTriggerBox(rug, width, height);
        return rug.AddComponent<PlacementCollider>();
    }

    /// <summary>A square thing to carry, whose first child is its picture. Without a holder it falls at its start.</summary>
    public static Draggable AddToy(float x, float y, Component? on = null, float size = 1, string name = "Toy")
    {
        GameObject toy = AddObject(name, x, y, LayerTable.OBJECT_INTERACTIVE);
        toy.SetParent(on);
        _ = new GameObject("Picture", toy.Transform);
        toy.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        toy.AddComponent<SortingGroup>().SetInteractiveSortingLayer();
        AddTriggerBox(toy, size, size);
        toy.AddComponent<BoxCollider2D>();

        Draggable draggable = toy.AddComponent<Draggable>();
        draggable.CalculateColliders(draggable: false, support: true);
        draggable.dropSound = SoundManager.DefaultDropSounds.None;
        return draggable;
    }

    /// <summary>A square that notices what is carried over it.</summary>
    public static Zone AddZone(float x, float y, float size = 2, int sortingOrder = 0, string name = "Zone") =>
        Touchable(AddObject(name, x, y, LayerTable.ZONE), size, sortingOrder).AddComponent<Zone>();

    /// <summary>A toy that goes into sockets of that tag; shelves, if none is given.</summary>
    public static DraggableSocketHandler AddToyForSockets(
        float x, float y, SocketTag? tag = null, Component? on = null, float size = 1, string name = "Toy")
    {
        DraggableSocketHandler handler = AddToy(x, y, on, size, name).GameObject.AddComponent<DraggableSocketHandler>();
        handler.tagData = [new SocketHandlerTagData(tag ?? SocketTagValues.SHELF)];
        return handler;
    }

    /// <summary>
    /// A square socket that snaps its items to its centre; a shelf, if no tag is given. It is larger than a toy, for a zone
    /// that its item covers notices nothing more.
    /// </summary>
    public static Socket AddSocket(
        float x, float y, SocketTag? tag = null, Component? on = null, int capacity = 1, float size = 1.2f, string name = "Hook")
        => AddSocket<Socket>(x, y, tag, on, capacity, size, name);

    /// <summary>The same of a special kind.</summary>
    public static T AddSocket<T>(
        float x, float y, SocketTag? tag = null, Component? on = null, int capacity = 1, float size = 1.2f, string name = "Hook")
        where T : Socket
    {
        Zone zone = AddZone(x, y, size, name: name);
        zone.SetParent(on);
        T socket = zone.GameObject.AddComponent<T>();
        socket.tags = [tag ?? SocketTagValues.SHELF!];
        socket.maxAcceptedItems = capacity;
        socket.receiveData.snapAxisX = socket.receiveData.snapAxisY = ReceiveData.SnapAxisMode.PivotToSocket;
        return socket;
    }

    /// <summary>A square to tap.</summary>
    public static Clickable AddClickable(float x, float y, float size = 1, int sortingOrder = 0, string name = "Bell") =>
        Touchable(AddObject(name, x, y), size, sortingOrder).AddComponent<Clickable>();

    /// <summary>The popups for grown-ups, of which only the one about a full disk can be shown.</summary>
    public static UIScreenManager AddPopups()
    {
        UIScreenManager popups = Hidden<UIScreenManager>();
        popups.BigPopupCoreApp = Hidden<UIBigPopupCoreApp>();
        popups.PopupCoreApp = Hidden<UISmallPopupCoreApp>();
        popups.PopupNoSpace = Hidden<UIPopupNoSpace>();
        popups.PopupNoSpace.Exit = new GameObject("Exit").AddComponent<Button>();
        popups.PopupNoSpace.Hide();
        return popups;

        static T Hidden<T>() where T : Component => new GameObject { IsActiveSelf = false }.AddComponent<T>();
    }

    public static GameObject AddObject(string name, float x, float y, int layer = LayerTable.DEFAULT)
    {
        var placed = new GameObject(name) { Layer = layer };
        placed.Transform.PositionXY = new Vector2(x, y);
        return placed;
    }

    public static BoxCollider2D AddTriggerBox(GameObject owner, float width, float height)
    {
        BoxCollider2D box = owner.AddComponent<BoxCollider2D>();
        box.Size = new Vector2(width, height);
        box.IsTrigger = true;
        return box;
    }

    private static GameObject Touchable(GameObject owner, float size, int sortingOrder)
    {
        owner.AddComponent<SortingGroup>().SortingOrder = sortingOrder;
        AddTriggerBox(owner, size, size);
        return owner;
    }
}
