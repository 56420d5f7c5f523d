namespace Framework.Custom;

/// <summary>Each of three keys makes the chest hand out the next piece of its picture, unless one is out already.</summary>
[Saved]
public class CorvelleSecondPuzzleKeys : Prop
{
    // The pieces that are left.
    public Socket corvellePuzzles = null!;
    public Socket tobrinPuzzles = null!;
    public Socket vessalyPuzzles = null!;
    public Socket keySocket = null!;
    public Socket chestSocket = null!;
    public CorvelleSecondPuzzleGame puzzleGame = null!;

    protected override void Start() => WhenReceived(keySocket, KeySocket_OnReceived);

    private void KeySocket_OnReceived(SocketHandlerBase key)
    {
        if (!puzzleGame.chestSocketCanAccept) return;
        foreach ((string theme, Socket pieces) in
            (ReadOnlySpan<(string, Socket)>)[("CORVELLE", corvellePuzzles), ("TOBRIN", tobrinPuzzles), ("VESSALY", vessalyPuzzles)])
        {
            if (!key.Name.Contains(theme, StringComparison.OrdinalIgnoreCase)) continue;
            if (pieces.GetComponentBelow<Draggable>() is not { } piece) return;
            HandOut(piece, pieces);
        }
    }

    private void HandOut(Draggable piece, Socket from)
    {
        from.TryToRemove(piece, drop: true);
        chestSocket.TryToReceive(piece.GameObject);
        piece.SetParent(chestSocket);
        piece.Transform.LocalPosition = Vector3.Zero;
        puzzleGame.chestSocketCanAccept = false;

        // Thrown away or carried off, it comes back here, and not to the others, where no key would give it out again.
        piece.SetOriginalParent(chestSocket);
        piece.initialLocalPosition = Vector3.Zero;
        piece.initialRotation = Quaternion.Identity;
    }
}
