namespace Play;

/// <summary>What looks as if one could sit, stand, lie, eat or be dressed there keeps that promise.</summary>
public class InvitingTests : PlaceTest
{
    [Theory]
    [InlineData("CastleKitchen", "cookie", 1732, 276, "Penguin/Mouth")]
    [InlineData("CastleKitchen", "straw-hat", 1732, 230, "Penguin/scoop-machine")]
    [InlineData("CastleKitchen", "straw-hat", 3664, 450, "Mannequin")]
    [InlineData("CastleKitchen", "teddy-bear", 470, 165, "Hearth")]
    [InlineData("CastleKitchen", "teddy-bear", 3110, 340, "Sewing machine/Machine")]
    [InlineData("Fairground", "Dodie", 700, 530, "Carousel/Shelf")]
    [InlineData("Fairground", "kite", 500, 430, "Ticket booth")]
    [InlineData("Fairground", "puppet-knight-1", 1870, 520, "Gondola/Seat")]
    [InlineData("Farm", "goose", 1800, 190, "Barn")]
    [InlineData("Farm", "snail", 3910, 480, "Rail")]
    [InlineData("Garden", "snail", 4000, 430, "Bee hive")]
    [InlineData("Playground", "chestnut", 2662, 322, "Kiosk counter/Mouth")]
    [InlineData("Playground", "Ravi", 3350, 440, "Climbing frame")]
    [InlineData("Playground", "Ravi", 3530, 440, "Climbing frame")]
    [InlineData("Stable", "Hamish", 246, 540, "hay-bale")]
    [InlineData("Stable", "Hamish", 1690, 540, "Horse wash")]
    [InlineData("Stable", "Rosalie", 2842, 520, "Swan fountain")]
    [InlineData("Stable", "hedgehog", 3105, 120, "Shedding tree")]
    [InlineData("Stable", "rabbit", 3690, 340, "Hedge maze")]
    public void Whatever_invites_a_child_takes_what_is_let_go_there(string place, string name, float x, float y, string holder)
    {
        Enter(place);
        Draggable thing = Toy(name);
        Carry(thing, x, y);
        Assert.Contains($"/{holder}/", thing.Transform.Path);
    }
}
