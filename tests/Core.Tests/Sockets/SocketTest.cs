using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>A test of sockets, in a room with a floor.</summary>
public abstract class SocketTest : FrameworkTest
{
    protected SocketTest() => Ground = Build(() => AddFloor());

    protected PlacementCollider Ground { get; }

    /// <summary>A toy that stands on the floor.</summary>
    protected DraggableSocketHandler AddToyOnFloor(float x = 1, SocketTag? tag = null, string name = "Toy") =>
        Build(() => AddToyForSockets(x, 1, tag, Ground, name: name));

    /// <summary>Carries it there and holds it still, so that letting go is no throw.</summary>
    protected Finger HoldAt(Component item, Vector2 at) => FingerDown(item.Transform.PositionXY).MoveTo(at, frames: 6).Rest(12);

    /// <summary>Lets it go there, and waits for snaps and falls.</summary>
    protected void Put(Component item, Vector2 at)
    {
        HoldAt(item, at).Up();
        WaitSeconds(1);
    }

    protected void Put(Component item, Component on) => Put(item, on.Transform.PositionXY);

    protected void AssertOnGround(Component item) => Assert.Same(Ground.Transform, item.Transform.Parent);

    protected static string[] NamesIn(Socket socket) => [.. socket.Elements.Select(item => item.Name)];

    /// <summary>A socket with toys of these names authored in it; call it inside <c>Build</c>.</summary>
    protected static T FilledWithToys<T>(T socket, params string[] names) where T : Socket
    {
        foreach (string name in names) AddToyForSockets(socket.Transform.X, socket.Transform.Y, socket.tags[0], socket, name: name);
        return socket;
    }
}
