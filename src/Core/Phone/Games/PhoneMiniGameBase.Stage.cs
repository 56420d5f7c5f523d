namespace Framework.Extensions;

// Prepares what all games on the phone share: the place in the scene where they are played, and the buttons and signs on the screen.
public abstract partial class PhoneMiniGameBase
{
    /// <summary>Gives the shared buttons and signs this game's pictures. Those for which the game has no picture are hidden.</summary>
    public void SetPhoneMiniGameUISprites()
    {
        if (_screen == null) return;
        _screen.ChangeProgressBarBg(progressBarBg);
        _screen.ChangeProgressBarFill(progressBarFill);
        _screen.ChangeTimerIcon(timerIcon);
        _screen.ChangeScoreBg(scoreBg);
        _screen.ChangeScoreIcon(scoreIcon);
        _screen.ChangePlayButton(playButton);
        _screen.ChangePlayAgainPanel(playAgainPanel);
        _screen.ChangePlayAgainButton(playAgainButton);
        _screen.ChangeExitButton(exitButton);
    }

    /// <summary>Arranges the panel at the end of a game as this game wants it.</summary>
    public void SetPhoneMiniGameUiValues()
    {
        if (_screen == null) return;
        _screen.ChangePlayAgainPanelImageDimensions(playAgainPanelImageDimensions);
        _screen.ChangePlayAgainButtonPosition(playAgainButtonPosition);
        _screen.ChangePlayAgainScorePosition(playAgainScorePositon);
        _screen.ChangeHighscorePosition(highscorePosition);
    }

    /// <summary>
    /// Starts to load the pictures of an object or template and of its particle effects, so that they don't appear late during the game.
    /// </summary>
    protected static void PreparePictures(GameObject part)
    {
        PictureLoader.Prepare(part);
        foreach (ParticleSystemEntity effect in part.GetComponentsBelow<ParticleSystemEntity>(includeInactive: true))
        {
            if (effect.template != null) PictureLoader.Prepare(effect.template.GameObject);
        }
    }

    /// <summary>Moves the game to where the phone's games are played.</summary>
    private void MoveToStage(Transform stage)
    {
        Transform.SetParent(stage);
        Transform.LocalPosition = Vector3.Zero;

        // The stage may be scaled. The game undoes that, because its forces and speeds are meant for the world's units. The first line is
        // needed for the second one: WorldScale is then the scale of the stage alone.
        Transform.LocalScale = Vector3.One;
        Transform.LocalScale = Vector3.One / Transform.WorldScale;
    }

    /// <summary>Makes the shared buttons and signs serve this game.</summary>
    private void TakeOverScreen(PhoneMiniGameUI? screen)
    {
        _screen = screen;
        if (screen is null) return;
        screen.Initialize(this);
        SetPhoneMiniGameUISprites();
        SetPhoneMiniGameUiValues();
        screen.SetHighscoreText(Highscore);
    }
}
