using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>A book on its stand. It opens as large as the screen, and shows a game of the family on each page.</summary>
public static class GameBooks
{
    private const float SECONDS_A_PICTURE = 0.14f;
    private const float PAGE_X = 236;
    private const float PAGE_Y = -6;
    private const float FRAME = 344;
    private const float ICON = 316;
    private const float BUTTON_X = 474;
    private const int IN_FRONT = PeopleStrip.ORDER - 1; // of all in the room

    public static void AddBookOfGames(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Book stand", x, y, shadow: 110).Layers(BookStand);
        Piece book = stand.Thing("Book", 0, -150);
        ActionSpriteAnimator small = book.AddFilm(SECONDS_A_PICTURE, BookSmall1, BookSmall2, BookSmall3, BookSmall4);

        Piece big = room.Thing("Open book", x, 384).Glowing();
        SortingGroup depth = big.GetOrAdd<SortingGroup>();
        depth.SortingLayerId = SortingLayers.INTERACTIVE;
        depth.SortingOrder = IN_FRONT;
        BubbleRoomHelper helper = stand.Add<BubbleRoomHelper>();
        helper.bigBook = big.Transform;
        helper.smallBook = small;
        book.TouchArea(0, -90, 190, 230).Tapped().Sounds(Sounds.House.Page).Does(helper.DisableInputs).Does(small.Execute);
        stand.When(small.animationExecuteEnd).Does(helper.SetupBook).Shows(big).Sounds(Sounds.Magic.Appear).Puffs(Puff.Sparkles, 0, -240);

        // A touch beside it puts it away, like the cross.
        Close(big.Thing("Beside").TouchArea(0, 0, 4000, 1600).Pressed());
        big.Thing("Sheets").Layers(BookBig).Pressed().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Sparkles, 0, 150);
        Close(big.Thing("Close", 500, -290).Layers(Pictures.Ui.ButtonClose).Pressed());

        Picture[] icons = [.. Catalogue.Games.Select(game => GamePictures.IconOf(game.identifier)).OfType<Picture>()];
        ActionSpriteAnimator left = big.AddPage(-PAGE_X, icons);
        ActionSpriteAnimator right = big.AddPage(PAGE_X, [.. icons.Skip(1), icons[0]]);
        big.AddTurner(Pictures.Ui.ButtonLeft, -BUTTON_X).Does(left.Revert).Does(right.Revert);
        big.AddTurner(Pictures.Ui.ButtonRight, BUTTON_X).Does(left.Execute).Does(right.Execute);
        big.OverTheRoom().Hidden();

        void Close(Moment touched) => touched.Sounds(Sounds.Ui.Close).Hides(big).Does(helper.ResetBook).Does(small.Revert);
    }

    private static ActionSpriteAnimator AddPage(this Piece book, float x, Picture[] icons)
    {
        Piece page = book.Thing("Page", x, PAGE_Y);
        Piece picture = page.Put(icons[0]).High(ICON);
        ActionSpriteAnimator leaves = picture.Add<ActionSpriteAnimator>();
        leaves.sprites = [.. icons.Select(icon => icon.Value)];
        leaves.stepByStep = true;
        leaves.changeInterval = 0;
        leaves.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        page.TouchArea(0, 0, FRAME, FRAME).Pressed().Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);
        return leaves;
    }

    private static Moment AddTurner(this Piece book, Picture arrow, float x) =>
        book.Thing("Turn", x).Layers(arrow).Pressed().Wobbles().Sounds(Sounds.House.Page);
}
