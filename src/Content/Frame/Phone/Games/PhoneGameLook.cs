using static Content.Pictures.Ui;

namespace Content;

/// <summary>What all games on the toy phone need: a playfield, and pictures and sounds for the signs and buttons that they share.</summary>
internal static class PhoneGameLook
{
    /// <summary>
    /// How much wider than drawn the backgrounds are shown, so that they fill the widest window. Its sides are as 21 to 9, which makes it
    /// 1792 pixels wide. The pictures have only 1720.
    /// </summary>
    public const float EXTRA_WIDTH_FACTOR = 1.06f;

    /// <summary>Makes an empty object a game of the toy phone.</summary>
    /// <param name="start">The card that starts the game.</param>
    /// <param name="end">The panel that shows the results.</param>
    /// <returns>
    /// The component that runs the game, and the playfield, to which all that belongs to the game is to be added. Positions on it count
    /// from the middle of the screen.
    /// </returns>
    public static (T Game, Piece Field) AddPhoneGame<T>(this Piece root, Picture start, Picture end, SoundAsset music)
        where T : PhoneMiniGameBase, new()
    {
        T game = root.Add<T>();

        // The root is at the lower edge of the screen, and the playfield in the middle. The playfield is hidden until the phone fills the
        // screen.
        Piece field = root.AddPivot("Playfield", 0, -Board.HEIGHT / 2).Hidden();
        game.minigameGameObject = field.GameObject;
        game.gameTransform = field.Transform;

        game.progressBarBg = GameTime;
        game.progressBarFill = GameTimeFill;
        game.timerIcon = GameClock;
        game.scoreBg = GamePoints;
        game.exitButton = ButtonClose;
        game.playAgainButton = ButtonAgain;
        game.playButton = start;
        game.playAgainPanel = end;
        game.playAgainPanelImageDimensions = end.Value.Rect.Size;
        game.playAgainButtonPosition = new Vector2(0, -174); // pixels from the panel's middle: on its lower rim

        game.miniGameOpenedSound = Sounds.PhoneGame.Opened;
        game.miniGameClosedSound = Sounds.PhoneGame.Closed;
        game.startGameSound = Sounds.PhoneGame.Started;
        game.gameOverSound = Sounds.PhoneGame.Over;
        game.highScoreDefeatedSound = Sounds.PhoneGame.Best;
        game.backGroundLoopingSound = music;
        return (game, field);
    }

    /// <summary>Sets how far in front a picture is drawn. Those with a higher order are in front.</summary>
    /// <returns>The picture.</returns>
    public static Piece WithSortingOrder(this Piece picture, int order)
    {
        picture.Renderer.SortingOrder = order;
        return picture;
    }
}
