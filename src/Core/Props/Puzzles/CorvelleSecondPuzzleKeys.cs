namespace Framework.Custom;

/// <summary>
/// A keyhole for three keys, one for each jigsaw puzzle of a <see cref="CorvelleSecondPuzzleGame"/>. A key makes the chest hand out the
/// next piece of its picture. Nothing happens while an earlier piece is not in its place yet.
/// </summary>
[Saved]
public class CorvelleSecondPuzzleKeys : Prop
{
    public Socket corvellePuzzles = null!; // these three hold the pieces that were not handed out yet
    public Socket tobrinPuzzles = null!;
    public Socket vessalyPuzzles = null!;
    public Socket keySocket = null!;
    public Socket chestSocket = null!;
    public CorvelleSecondPuzzleGame puzzleGame = null!;

    protected override void Start() => WhenReceived(keySocket, KeySocket_OnReceived);

    private void KeySocket_OnReceived(SocketHandlerBase key)
    {
        if (!puzzleGame.chestSocketCanAccept) return;
        if (FindPiecesFor(key) is not { } pieces) return;
        if (pieces.GetComponentBelow<Draggable>() is { } piece) HandOut(piece, pieces);
    }

    /// <summary>Finds the pieces whose picture is named in the name of the key.</summary>
    private Socket? FindPiecesFor(SocketHandlerBase key)
    {
        if (IsKeyFor("CORVELLE")) return corvellePuzzles;
        if (IsKeyFor("TOBRIN")) return tobrinPuzzles;
        if (IsKeyFor("VESSALY")) return vessalyPuzzles;
        return null;

        bool IsKeyFor(string picture) => key.Name.Contains(picture, StringComparison.OrdinalIgnoreCase);
    }

    private void HandOut(Draggable piece, Socket from)
    {
        from.TryToRemove(piece, drop: true);
        chestSocket.TryToReceive(piece.GameObject);
        piece.SetParent(chestSocket);
        piece.Transform.LocalPosition = Vector3.Zero;
        puzzleGame.chestSocketCanAccept = false;

        // If the piece is thrown away or carried off, it comes back to the chest. Among the other pieces, no key would hand it out again.
        piece.SetOriginalParent(chestSocket);
        piece.initialLocalPosition = Vector3.Zero;
        piece.initialRotation = Quaternion.Identity;
    }
}
