namespace Core.Tests;

/// <summary>
/// Tests the animation that is shown while the game starts, and identifiers by which code finds objects again after a load.
/// </summary>
public class StartupTests() : GameTest(new GameSetup { Assemblies = [typeof(SplashAnimation).Assembly] })
{
    [Fact]
    public void The_splash_ends_once_with_the_last_tween_that_ends()
    {
        SplashAnimation splash = BuildSplash((1, 1), (2, 1), (0.5f, Tween.ENDLESS)); // so it lasts for two seconds
        int ends = 0;
        splash.FinishedAnimation += () => ends++;
        WaitSeconds(3); // the splash doesn't start by itself
        splash.Play();
        splash.Play();
        WaitSeconds(1.9f);
        Assert.True(splash.IsPlaying);
        WaitSeconds(0.2f);
        Assert.Equal((1, false, false), (ends, splash.IsPlaying, Object.IsAlive(splash)));
    }

    [Fact]
    public void A_splash_that_would_never_end_ends_at_once()
    {
        SplashAnimation splash = BuildSplash((1, Tween.ENDLESS));
        splash.Play();
        Assert.False(splash.IsPlaying);
    }

    [Fact]
    public void A_static_reference_is_found_while_it_lives_and_ignores_a_damaged_identifier()
    {
        var guid = Guid.NewGuid();
        StaticReference well = Authoring.Build(() =>
        {
            StaticReference reference = new GameObject("Well").AddComponent<StaticReference>();
            reference.guid = guid;
            return reference;
        });
        well.serializedGuid = new byte[15]; // one too few
        well.AfterLoad();
        Assert.True(StaticReference.Find(guid, out StaticReference? found));
        Assert.Equal((well, guid), (found, well.guid));

        Object.DestroyNow(well);
        Assert.False(StaticReference.Find(guid, out _));
    }

    private static SplashAnimation BuildSplash(params (float Seconds, int Loops)[] tweens) => Authoring.Build(() =>
    {
        var root = new GameObject("Splash");
        foreach ((float seconds, int loops) in tweens)
        {
            TweenAnimation tween = root.AddComponent<TweenAnimation>();
            tween.AnimationKind = TweenAnimationKind.Scale;
            tween.Duration = seconds;
            tween.Loops = loops;
        }
        SplashAnimation splash = root.AddComponent<SplashAnimation>();
        splash.SetParts(root.GetRequiredComponent<TweenAnimation>(), root.AddComponent<RawImage>());
        return splash;
    });
}
