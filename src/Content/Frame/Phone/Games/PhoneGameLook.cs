using static Content.Pictures.Ui;

namespace Content;

/// <summary>What the phone's games have in common.</summary>
internal static class PhoneGameLook
{
    /// <summary>Scales what is drawn for a window twice as wide as high to one of 21:9.</summary>
    public const float EXTRA_WIDTH_FACTOR = 1.06f;

    /// <summary>Adds the playfield, which has its pivot in the middle of the screen, and dresses the game's signs and buttons.</summary>
    public static (T Game, Piece Field) AddPhoneGame<T>(this Piece root, Picture start, Picture end, SoundAsset music)
        where T : PhoneMiniGameBase, new()
    {
        T game = root.Add<T>();
        Piece field = root.Joint("Playfield", 0, -Board.HEIGHT / 2).Hidden();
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
        game.playAgainButtonPosition = new Vector2(0, -174); // on its lower rim

        game.miniGameOpenedSound = Sounds.PhoneGame.Opened;
        game.miniGameClosedSound = Sounds.PhoneGame.Closed;
        game.startGameSound = Sounds.PhoneGame.Started;
        game.gameOverSound = Sounds.PhoneGame.Over;
        game.highScoreDefeatedSound = Sounds.PhoneGame.Best;
        game.backGroundLoopingSound = music;
        return (game, field);
    }

    /// <summary>Higher is in front.</summary>
    public static Piece WithSortingOrder(this Piece picture, int order)
    {
        picture.Renderer.SortingOrder = order;
        return picture;
    }
}
