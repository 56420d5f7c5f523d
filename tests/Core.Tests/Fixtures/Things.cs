using Framework.UI;

namespace Core.Tests;

/// <summary>
/// Adds plain pieces to the room of a test: toys, surfaces, sockets and things to tap. Tests call these methods inside <c>Build</c>,
/// which lets the new pieces start. Positions are the middle of the piece, and all lengths are in units.
/// </summary>
public static class Things
{
    /// <summary>Adds a floor that reaches a little beyond both ends of the room. A toy that lies on it is at a height of 1.</summary>
    public static PlacementCollider AddFloor() => AddShelf(15, 0.5f, width: 34, "Floor");

    /// <summary>Adds a horizontal edge on which things land.</summary>
    public static PlacementCollider AddShelf(float x, float y, float width = 2, string name = "Shelf")
    {
        GameObject shelf = AddObject(name, x, y, LayerTable.FLOOR);
        shelf.AddComponent<EdgeCollider2D>().Points = [new(-width / 2, 0), new(width / 2, 0)];
        return shelf.AddComponent<PlacementCollider>();
    }

    /// <summary>Draws the surface and everything on it before or behind other pieces: a higher order is nearer.</summary>
    public static PlacementCollider WithSortingOrder(this PlacementCollider surface, int order)
    {
        surface.GameObject.AddComponent<SortingGroup>().SortingOrder = order;
        return surface;
    }

    /// <summary>Adds an area of floor. A thing that is let go over it stays at that very spot, in place of falling to an edge.</summary>
    public static PlacementCollider AddRug(float x, float y, float width = 4, float height = 2)
    {
        GameObject rug = AddObject("Rug", x, y, LayerTable.FLOOR);
        AddTriggerBox(rug, width, height);
        return rug.AddComponent<PlacementCollider>();
    }

    /// <summary>Adds a square thing to carry. Its first child is its picture.</summary>
    /// <param name="on">The surface or thing that holds the toy. Without one, the toy falls at once.</param>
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

    /// <summary>Adds a square that notices what is carried over it.</summary>
    public static Zone AddZone(float x, float y, float size = 2, int sortingOrder = 0, string name = "Zone") =>
        MakeTouchable(AddObject(name, x, y, LayerTable.ZONE), size, sortingOrder).AddComponent<Zone>();

    /// <summary>Adds a toy that fits into sockets.</summary>
    /// <param name="tag">What a socket must be tagged with to take the toy. The default is that of AddSocket.</param>
    public static DraggableSocketHandler AddToyForSockets(
        float x, float y, SocketTag? tag = null, Component? on = null, float size = 1, string name = "Toy")
    {
        DraggableSocketHandler handler = AddToy(x, y, on, size, name).GameObject.AddComponent<DraggableSocketHandler>();
        handler.tagData = [new SocketHandlerTagData(tag ?? SocketTagValues.SHELF)];
        return handler;
    }

    /// <summary>
    /// Adds a square socket that moves its items to its middle. It is larger than a toy, because a zone that its item covers wholly would
    /// notice no other thing.
    /// </summary>
    /// <param name="tag">What a toy must be tagged with to fit. The default is that of AddToyForSockets.</param>
    public static Socket AddSocket(
        float x, float y, SocketTag? tag = null, Component? on = null, int capacity = 1, float size = 1.2f, string name = "Hook")
        => AddSocket<Socket>(x, y, tag, on, capacity, size, name);

    /// <summary>Adds a square socket of a given class.</summary>
    public static T AddSocket<T>(
        float x, float y, SocketTag? tag = null, Component? on = null, int capacity = 1, float size = 1.2f, string name = "Hook")
        where T : Socket
    {
        Zone zone = AddZone(x, y, size, name: name);
        zone.SetParent(on);
        T socket = zone.GameObject.AddComponent<T>();
        socket.tags = [tag ?? SocketTagValues.SHELF!];
        socket.maxAcceptedItems = capacity;
        socket.receiveData.snapAxisX = ReceiveData.SnapAxisMode.PivotToSocket;
        socket.receiveData.snapAxisY = ReceiveData.SnapAxisMode.PivotToSocket;
        return socket;
    }

    /// <summary>Adds a square that can be tapped.</summary>
    public static Clickable AddClickable(float x, float y, float size = 1, int sortingOrder = 0, string name = "Bell") =>
        MakeTouchable(AddObject(name, x, y), size, sortingOrder).AddComponent<Clickable>();

    /// <summary>Adds the popups for grown-ups. Only the one about a full disk can be shown.</summary>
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

    /// <summary>Adds an empty object.</summary>
    public static GameObject AddObject(string name, float x, float y, int layer = LayerTable.DEFAULT)
    {
        var placed = new GameObject(name) { Layer = layer };
        placed.Transform.PositionXY = new Vector2(x, y);
        return placed;
    }

    /// <summary>Adds a collider that touches can hit, but that stops nothing.</summary>
    public static BoxCollider2D AddTriggerBox(GameObject owner, float width, float height)
    {
        BoxCollider2D box = owner.AddComponent<BoxCollider2D>();
        box.Size = new Vector2(width, height);
        box.IsTrigger = true;
        return box;
    }

    private static GameObject MakeTouchable(GameObject owner, float size, int sortingOrder)
    {
        owner.AddComponent<SortingGroup>().SortingOrder = sortingOrder;
        AddTriggerBox(owner, size, size);
        return owner;
    }
}
