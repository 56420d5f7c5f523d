using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// The base of tests with sockets, which are places that hold things, such as hooks, hands and bags. The room has a floor.
/// </summary>
public abstract class SocketTest : FrameworkTest
{
    protected SocketTest() => Ground = Build(() => AddFloor());

    protected PlacementCollider Ground { get; }

    /// <summary>Adds a toy that stands on the floor. It fits into sockets with the same tag; shelves, if none is given.</summary>
    protected DraggableSocketHandler AddToyOnFloor(float x = 1, SocketTag? tag = null, string name = "Toy") =>
        Build(() => AddToyForSockets(x, 1, tag, Ground, name: name));

    /// <summary>Carries an item to a point and holds it still there, so that the item isn't thrown when the finger is lifted.</summary>
    protected Finger HoldAt(Component item, Vector2 at) => FingerDown(item.Transform.PositionXY).MoveTo(at, frames: 6).Rest(12);

    /// <summary>Carries an item to a point, lets go of it, and waits until it has snapped into a socket or fallen down.</summary>
    protected void Put(Component item, Vector2 at)
    {
        HoldAt(item, at).Up();
        WaitSeconds(1);
    }

    protected void Put(Component item, Component on) => Put(item, on.Transform.PositionXY);

    protected void AssertOnGround(Component item) => Assert.Same(Ground.Transform, item.Transform.Parent);

    /// <summary>The picture of a toy, which can be moved and turned without the toy itself.</summary>
    protected static Transform PictureOf(Component toy) => toy.Transform.GetChild(0);

    /// <summary>The names of the items that a socket holds.</summary>
    protected static string[] NamesIn(Socket socket) => [.. socket.Elements.Select(item => item.Name)];

    /// <summary>Puts new toys with these names into a socket, and returns the socket. Call this inside <c>Build</c>.</summary>
    protected static T FilledWithToys<T>(T socket, params string[] names) where T : Socket
    {
        foreach (string name in names)
            AddToyForSockets(socket.Transform.X, socket.Transform.Y, socket.tags[0], on: socket, name: name);
        return socket;
    }
}
