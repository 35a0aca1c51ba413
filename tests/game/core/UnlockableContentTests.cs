using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Core;
using Wicker.Models;

namespace GameTests.Core;

public sealed class UnlockableContentTests
{
    [Fact]
    public void ContentFollowsTheRankBothWays()
    {
        using var run = new GameRun();
        run.Play(6);
        var button = new Button();
        var hidden = new SceneObject { new UnlockableContentView(3) };
        run.Host.Scene.Add(hidden);
        run.Host.Scene.Add(new SceneObject { button, new UnclickableContentView(button, 3) });

        foreach (var rank in (int[])[2, 3, 4, 2])
        {
            run.Get<IPlayerModel>().Level = rank;
            run.Play(0.1);
            Assert.Equal((rank > 2, rank > 2), (hidden.Active, button.IsUsable));
        }
    }

    [Fact]
    public void ContentComesWithItsLesson()
    {
        const string lesson = "something_new";
        using var run = new GameRun();
        run.Play(6);
        var tutorials = run.Get<ITutorialService>();
        var (before, after) = (Add(onTutorialFinish: false), Add(onTutorialFinish: true));
        run.Play(0.1);
        Assert.Equal((false, false), (before.Active, after.Active));

        tutorials.OnTutorialBeginEvent.Raise("another");
        tutorials.OnTutorialBeginEvent.Raise(lesson);
        Assert.Equal((true, false), (before.Active, after.Active));

        tutorials.OnTutorialCompleteEvent.Raise(lesson);
        Assert.True(after.Active);

        SceneObject Add(bool onTutorialFinish)
        {
            var content = new SceneObject { new UnlockableByTutorialContentView(lesson, onTutorialFinish) };
            run.Host.Scene.Add(content);
            return content;
        }
    }
}
