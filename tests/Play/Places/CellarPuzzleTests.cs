using Content;
using Framework.Custom;

namespace Play;

public class CellarPuzzleTests() : PlaceTest(Cellar.Definition)
{
    [Fact]
    public void A_puzzle_piece_that_is_carried_upstairs_is_back_in_the_chest()
    {
        Carry(Toy("Corvelle key"), Part<Socket>("Key post/Keyhole"));
        WaitSeconds(1);
        Draggable piece = Assert.Single(Part<Socket>("Puzzle chest/Inside").Elements).GetRequiredComponent<Draggable>();
        string name = piece.Name;
        Carry(piece, Kitchen.Definition);

        Assert.DoesNotContain(All<Draggable>(), toy => toy.Name == name);
        Enter(Cellar.Definition);
        WaitSeconds(1);
        Assert.Equal(name, Assert.Single(Part<Socket>("Puzzle chest/Inside").Elements).Name);
        Assert.False(Part<CorvelleSecondPuzzleGame>("Puzzle board").chestSocketCanAccept);
    }

    [Fact]
    public void Pieces_that_only_a_key_gets_out_of_their_boxes_are_not_seen_in_them()
    {
        Bounds front = Part<SpriteRenderer>("Puzzle stacks/stacks-front").Bounds;
        List<SpriteRenderer> pieces = [.. Part<Transform>("Puzzle stacks").GetComponentsBelow<Draggable>()
            .SelectMany(piece => piece.GetComponentsBelow<SpriteRenderer>())];
        Assert.NotEmpty(pieces);
        Assert.All(pieces, piece => Assert.True(front.Contains(piece.Bounds.Min.XY()) && front.Contains(piece.Bounds.Max.XY())));
    }
}
