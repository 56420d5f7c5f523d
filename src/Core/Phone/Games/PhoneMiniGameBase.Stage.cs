namespace Framework.Extensions;

// How a game takes its place on the stage that all of them share.
public abstract partial class PhoneMiniGameBase
{
    /// <summary>Gives the screen this game's look; what it has no picture for is hidden.</summary>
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

    public void SetPhoneMiniGameUiValues()
    {
        if (_screen == null) return;
        _screen.ChangePlayAgainPanelImageDimensions(playAgainPanelImageDimensions);
        _screen.ChangePlayAgainButtonPosition(playAgainButtonPosition);
        _screen.ChangePlayAgainScorePosition(playAgainScorePositon);
        _screen.ChangeHighscorePosition(highscorePosition);
    }

    /// <summary>Of an object or template, and of all that will fly about it.</summary>
    protected static void PreparePictures(GameObject part)
    {
        PictureLoader.Prepare(part);
        foreach (ParticleSystemEntity effect in part.GetComponentsBelow<ParticleSystemEntity>(includeInactive: true))
        {
            if (effect.template != null) PictureLoader.Prepare(effect.template.GameObject);
        }
    }

    // However large the phone is, a unit of the game is one of the world.
    private void StandOnStage(Transform stage)
    {
        Transform.SetParent(stage);
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = Vector3.One;
        Transform.LocalScale = Vector3.One / Transform.WorldScale;
    }

    private void TakeScreen(PhoneMiniGameUI? screen)
    {
        _screen = screen;
        if (screen is null) return;
        screen.Initialize(this);
        SetPhoneMiniGameUISprites();
        SetPhoneMiniGameUiValues();
        screen.SetHighscoreText(Highscore);
    }
}
