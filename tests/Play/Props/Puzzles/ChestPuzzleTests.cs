using Content;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class ChestPuzzleTests() : PropTest(FurnishRoom)
{
    private static readonly string[] _themes = ["Tobrin", "Corvelle", "Vessaly"];

    private static CorvelleSecondPuzzleGame Puzzle => Part<CorvelleSecondPuzzleGame>("Puzzle board");

    private static Draggable Piece => Puzzle.chestSocket.Elements.Single().GetRequiredComponent<Draggable>();

    private static void FurnishRoom(Stage room) => room.AddChestPuzzle(480, 606);

    [Fact]
    public void With_every_piece_in_its_place_the_doors_open_on_a_bubble_of_surprises()
    {
        Vector2 bubble = Part<Transform>("Secret doors/Bubble").PositionXY;
        for (int piece = 0; piece < 4; piece++)
        {
            foreach (string theme in _themes)
            {
                HandOut(theme);
                Place(Piece);
            }
            if (piece == 1) Restart();
        }
        WaitSeconds(1);
        Assert.Equal(Color.White, Puzzle.doneWallpaper.GetUnlitColor());

        Restart();
        FingerDown(bubble).MoveTo(bubble + new Vector2(-3, -1)).Up();
        WaitSeconds(1);
        Assert.Contains(All<Draggable>(), toy => toy.Name.EndsWith("(Clone)", StringComparison.Ordinal));
    }

    [Fact]
    public void A_piece_that_is_let_go_elsewhere_on_the_board_flies_back_and_a_second_key_gives_nothing()
    {
        HandOut("Corvelle");
        Draggable piece = Piece;
        Carry(piece, PlaceOf(piece) + new Vector2(0.8f, 0));
        Assert.Same(piece, Piece);

        HandOut("Vessaly");
        Assert.Same(piece, Piece);
        Carry(piece, PlaceOf(piece) + new Vector2(0.2f, 0));
        Assert.Equal((0, PlaceOf(piece)), (Puzzle.chestSocket.Count, piece.Transform.PositionXY));
    }

    [Fact]
    public void A_key_that_is_let_go_on_the_chest_itself_opens_it()
    {
        Carry(Toy("Corvelle key"), 480, 520);
        Assert.StartsWith("Corvelle", Piece.Name);
    }

    [Fact]
    public void A_piece_that_is_thrown_away_is_back_in_the_chest()
    {
        HandOut("Tobrin");
        Draggable piece = Piece;
        Carry(piece, 1200, 700);
        piece.DestroyMe();
        Restart();
        WaitSeconds(3);
        Assert.Equal("Tobrin piece 1", Piece.Name);
        Place(Piece);
        Assert.True(Puzzle.chestSocketCanAccept);
    }

    [Fact]
    public void A_key_that_is_tapped_as_it_hops_out_of_the_post_keeps_its_size()
    {
        Draggable key = Toy("Tobrin key");
        Finger finger = Press(key);
        key.DestroyMe(); // as the post does
        key.TryToRespawn(force: true);
        Tick();
        finger.Up();
        WaitSeconds(1);
        Assert.Equal(Vector3.One, PictureOf(key.Name).LocalScale);
    }

    private static Vector2 PlaceOf(Draggable piece) =>
        Puzzle.places.Single(place => place.placeName == piece.Name).targetPlace.PositionXY;

    private void Place(Draggable piece) => Carry(piece, PlaceOf(piece));

    /// <summary>The key turns, and hops out of the post.</summary>
    private void HandOut(string theme)
    {
        Carry(Toy($"{theme} key"), Part<Socket>("Key post/Keyhole"));
        WaitSeconds(2);
    }
}
