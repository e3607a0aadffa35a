/*
 * Drives the presentation effects one at a time on small scene objects and compares positions,
 * scales, alphas and active flags at chosen moments. Simulated time advances through Host.Run and
 * Host.Step, so whatever is asserted with neither in between has to happen inside the call under
 * test. Callbacks and routines write words to Story, and Story.Take hands them back in order,
 * which exposes a missing, early or repeated report. Effects with children are put together on a
 * blueprint and copied, and the tests then read the parts from the copy.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Flights, panels, shakes, zooms, fades and what coin symbols show.</summary>
public class MachineEffectTests : GameTest
{
    /// <summary>
    /// The height is the largest swing away from the straight path, which is 4 long. The row with
    /// min 0.7 above max 0.2 rises as far as the -0.7 row dips, so a reversed range has to work and
    /// a negative one has to bend downwards.
    /// </summary>
    [Theory]
    [InlineData(CurveMovement.MovementType.Linear, 0, 0, 0)]
    [InlineData(CurveMovement.MovementType.Curve, 0.7f, 0.2f, 0.606f)]
    [InlineData(CurveMovement.MovementType.Curve, -0.7f, -0.7f, -0.606f)]
    [InlineData(CurveMovement.MovementType.Curve, 1, 1, 2)]
    public void FlightsEndAtTheirTargetAndSayItOnce(CurveMovement.MovementType type, float min, float max, float height)
    {
        CurveMovement flight = New<CurveMovement>();
        (flight.movementType, flight.min, flight.max, flight.useScale, flight.endScale) = (type, min, max, true, new Vector3(0.5f));
        flight.Transform.Position = new Vector3(1, 2, 3);
        // The target's depth of 99 is ignored: the flight keeps its own z of 3, and the distance
        // check below relies on that.
        flight.Move(new Vector3(5, 2, 99), () => Story.Add("there"));
        float top = 0;
        for (int i = 0; i < 60; i++)
        {
            Host.Step();
            float y = flight.Transform.Position.Y - 2;
            // Keeps the sign of the largest swing, so that an arc that dips is told from one that
            // rises.
            top = MathF.Abs(y) > MathF.Abs(top) ? y : top;
        }
        Assert.Equal(height, top, 0.02f);
        Assert.Equal(0, Vector3.Distance(new Vector3(5, 2, 3), flight.Transform.Position), 0.001f);
        Assert.Equal(0.5f, flight.Transform.LocalScale.X, 0.001f);
        Assert.Equal("there", Story.Take());
    }

    /// <summary>
    /// A second Move replaces the first, and Stop ends the second. Story holds only "done" at the
    /// end, so neither abandoned flight may call back, yet the same component must still serve a
    /// later wait.
    /// </summary>
    [Fact]
    public void AFlightCanBeSentElsewhereOrStopped()
    {
        CurveMovement flight = New<CurveMovement>();
        flight.Move(new Vector3(5, 0, 0), () => Story.Add("first"));
        Host.Run(0.2);
        flight.Move(new Vector3(-5, 0, 0), () => Story.Add("second"));
        Host.Run(0.2);
        flight.Stop();
        Vector3 place = flight.Transform.Position;
        Host.Run(1);
        Assert.Equal(place, flight.Transform.Position);
        flight.StartRoutine(Wait());
        Host.Run(1);
        Assert.Equal("done", Story.Take());

        global::System.Collections.IEnumerator Wait()
        {
            yield return flight.WaitForLocalMoveComplete(new Vector3(1, 1, 0));
            Story.Add("done");
        }
    }

    /// <summary>
    /// The state callback logs the parts that are active as it fires. Nothing follows the colons in
    /// the expected story, so each state is reported after the previous part went off and before
    /// its own part comes on.
    /// </summary>
    [Fact]
    public void AnEffectGoesThroughItsThreeParts()
    {
        MovableEffect effect = CreateEffect();
        Assert.Equal(1.3f, effect.GetPreset()!.TotalDuration, 0.001f);
        effect.Play(new Vector3(1, 0, 0), new Vector3(4, 0, 0), () => Story.Add("end"), state => Story.Add($"{state}:{Parts()}"));
        // The first play is still running, so this one is refused: it may neither redirect the
        // flight nor log "second".
        effect.Play(new Vector3(9, 9, 9), () => Story.Add("second"));
        Assert.Equal("", Parts());
        Host.Run(0.6);
        Assert.Equal("start@1", Parts());
        Host.Run(0.3);
        // Accepts x from 1 to just under 4, so the flight is under way but has not arrived.
        Assert.Matches(@"^flight@[123](\.\d+)?$", Parts());
        Host.Run(0.6);
        Assert.Equal("end@4", Parts());
        Host.Run(0.6);
        Assert.Equal("", Parts());
        Assert.Equal("StartEffect: Move: EndEffect: end", Story.Take());

        string Parts() => string.Join(' ', effect.Transform.Children.Where(part => part.SceneObject.ActiveSelf).Select(part => FormattableString.Invariant($"{part.Name}@{part.Position.X:0.##}")));
    }

    /// <summary>
    /// Switching the effect off must hide its parts and call back at once, and Play on an inactive
    /// effect must call back immediately too. Otherwise a caller waiting for the end would hang.
    /// </summary>
    [Fact]
    public void AnEffectThatIsSwitchedOffStillReports()
    {
        MovableEffect effect = CreateEffect();
        Component waiting = New<CurveMovement>("waiting");
        effect.Play(Vector3.One, () => Story.Add("end"));
        // The first play is still going, so this wait returns early and "refused" lands before
        // "end". Once the effect is active again with nothing playing, the same routine has to get
        // through as well and logs the same word.
        waiting.StartRoutine(Wait());
        Host.Run(1);
        effect.SceneObject.SetActive(false);
        Assert.Equal("refused end", Story.Take());
        Assert.DoesNotContain(effect.Transform.Children, part => part.SceneObject.ActiveSelf);
        effect.Play(Vector3.One, () => Story.Add("over"));
        Assert.Equal("over", Story.Take());
        effect.SceneObject.SetActive(true);
        waiting.StartRoutine(Wait());
        Host.Run(2);
        Assert.Equal("refused", Story.Take());

        global::System.Collections.IEnumerator Wait()
        {
            yield return effect.WaitForPlayComplete(Vector3.Zero, Vector3.One);
            Story.Add("refused");
        }
    }

    [Fact]
    public void APanelDarkensAsFarAsItWasAuthored()
    {
        SceneObject template = SceneObject.Blueprint("Dim");
        DimPanel panel = template.AddComponent<DimPanel>();
        SpriteRenderer own = template.AddComponent<SpriteRenderer>(), other = new SceneObject("other", template.Transform).AddComponent<SpriteRenderer>();
        (own.Color, other.Color) = (Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0.8f));
        panel.targetList = [own, other];
        // The two variables still point into the blueprint, so they are read again from the copy's
        // list.
        panel = panel.CopyObject();
        (own, other) = (panel.targetList[0], panel.targetList[1]);
        Assert.Equal((0, 0, false), (own.Color.A, other.Color.A, other.SceneObject.ActiveSelf));
        panel.Show();
        Host.Run(0.2);
        Assert.Equal((0.5f, 0.8f), (own.Color.A, other.Color.A));
        panel.Hide(0.4f);
        Host.Run(0.2);
        // Half of the 0.4 seconds has passed, so 0.8 has dropped to about 0.4. Showing the panel
        // from here has to lead back to the authored 0.8, not to this half-faded value.
        Assert.InRange(other.Color.A, 0.3f, 0.5f);
        panel.Show();
        Host.Run(0.5);
        Assert.Equal((0.5f, 0.8f), (own.Color.A, other.Color.A));
        panel.Hide();
        Host.Run(0.2);
        // At zero alpha only the other target is switched off. The first one sits on the panel's
        // own object, which has to stay active.
        Assert.Equal((0, 0, true, false), (own.Color.A, other.Color.A, own.SceneObject.ActiveSelf, other.SceneObject.ActiveSelf));
    }

    /// <summary>
    /// An id is shared by several helpers and one call reaches them all, while an id nobody has is
    /// simply ignored. After one helper is destroyed, the remaining one must still answer to the
    /// name.
    /// </summary>
    [Fact]
    public void ShakesReachEverybodyUnderTheirName()
    {
        Transform first = CreateShake("hit"), second = CreateShake("hit"), other = CreateShake("other");
        ShakeHelper.Shake("hit");
        ShakeHelper.Shake("nothing");
        Host.Run(0.1);
        Assert.Equal((true, true, false), (IsOff(first), IsOff(second), IsOff(other)));
        ShakeHelper.StopAndShake("hit");
        // No time has passed since the call, so the restart must have put both targets back to
        // rest first.
        Assert.Equal((false, false), (IsOff(first), IsOff(second)));
        Host.Run(1);
        Assert.False(IsOff(first));
        first.Parent!.SceneObject.Destroy();
        Host.Step();
        ShakeTrigger trigger = New<ShakeTrigger>();
        trigger.Shake("hit");
        Host.Run(0.1);
        Assert.True(IsOff(second));
        // Deactivating the trigger ends the shake named in this field. The Shake call above got
        // its id as an argument, so the field has to be set before the trigger is switched off.
        trigger.shakeID = "hit";
        trigger.SceneObject.SetActive(false);
        Assert.False(IsOff(second));

        // The targets are created at the local origin, so any other position means a shake is in
        // progress.
        static bool IsOff(Transform target) => target.LocalPosition != Vector3.Zero;

        static Transform CreateShake(string id)
        {
            SceneObject template = SceneObject.Blueprint("Shaker");
            template.AddComponent<ShakeHelper>().shakeInfoList = [new() { id = id, target = new SceneObject("target", template.Transform).Transform }];
            return template.Copy().GetComponent<ShakeHelper>()!.shakeInfoList[0].target;
        }
    }

    /// <summary>
    /// The expected places are the ratio times the layer's place less the point given to Play: (1 -
    /// 3, 0 - 1) is -2,-1 for ratio 1, half of that for 0.5 and 0,0 for 0. The scales are 1 + 0.2 *
    /// ratio, and the depth of 7 is kept throughout.
    /// </summary>
    [Fact]
    public void AZoomMovesNearLayersMoreThanFarOnes()
    {
        SceneObject template = SceneObject.Blueprint("Zoom");
        ZoomEffector zoom = template.AddComponent<ZoomEffector>();
        zoom.baseIndex = 5;
        foreach (float ratio in (float[])[1, 0.5f, 0])
        {
            Transform layer = new SceneObject($"{ratio}", template.Transform).Transform;
            layer.LocalPosition = new Vector3(1, 0, 7);
            zoom.zoomInfoList.Add(new() { target = layer, ratio = ratio });
        }
        zoom = zoom.CopyObject();
        zoom.Play(new Vector2(3, 1));
        Host.Run(4);
        Assert.Equal("-2,-1,7x1.2 -1,-0.5,7x1.1 0,0,7x1", Layers());
        zoom.Stop();
        Host.Run(1.1);
        Assert.Equal("1,0,7x1 1,0,7x1 1,0,7x1", Layers());

        // A tiny negative number is rounded to "-0", which would fail the comparison, so its sign
        // is removed.
        string Layers() => string.Join(' ', zoom.zoomInfoList.Select(info =>
            FormattableString.Invariant($"{info.target.Position.X:0.##},{info.target.Position.Y:0.##},{info.target.Position.Z:0.##}x{info.target.LocalScale.X:0.##}").Replace("-0,", "0,")));
    }

    /// <summary>
    /// No entry is called "down", so asking for it halfway must leave the running move alone. That
    /// move still arrives, 1.1 seconds after it began.
    /// </summary>
    [Fact]
    public void ACameraMovesByName()
    {
        TransformMoving moving = New<TransformMoving>();
        moving.moveInfos = [new() { triggerID = "up", movePos = new Vector3(0, 5, 0), moveDuration = 1, scale = new Vector3(2), scaleDuration = 1 }];
        moving.OnCameraMoving("up");
        Host.Run(0.5);
        moving.Play("down", true);
        Host.Run(0.6);
        Assert.Equal((5, 2), (moving.Transform.Position.Y, moving.Transform.LocalScale.X));
    }

    /// <summary>
    /// The fade-in starts without any call. Disabling the component leaves the alpha at 1 for the
    /// moment and begins a fade-out, which has to go on although the component is disabled.
    /// </summary>
    [Fact]
    public void AGroupFadesAsItIsSwitched()
    {
        SceneObject group = new("group");
        SpriteRenderer sprite = new SceneObject("sprite", group.Transform).AddComponent<SpriteRenderer>();
        MultiObjectColorToggle toggle = group.AddComponent<MultiObjectColorToggle>();
        Host.Run(0.5);
        Assert.InRange(sprite.Color.A, 0.3f, 0.9f);
        Host.Run(0.6);
        toggle.Enabled = false;
        Assert.Equal(1, sprite.Color.A);
        Host.Run(1.1);
        Assert.Equal(0, sprite.Color.A);
    }

    /// <summary>
    /// Names are matched by case: "major" switches its object on, while "Grand" misses the object
    /// called grand and is written as text like any other value.
    /// </summary>
    [Theory]
    [InlineData("major", "major")]
    [InlineData("Grand", "text=Grand")]
    [InlineData("1.5K", "text=1.5K")]
    [InlineData("", "")]
    public void CoinSymbolsShowTheirValue(string value, string shown)
    {
        SceneObject template = SceneObject.Blueprint("Coin");
        Symbol symbol = template.AddComponent<Symbol>();
        symbol.visualGroups = [.. new[] { SymbolVisualType.Idle, SymbolVisualType.Hit }.Select(type => new SymbolVisualGroup { visualType = type })];
        CoinVisual coin = template.AddComponent<CoinVisual>();
        coin.sortingGroup = template.AddComponent<SortingGroup>();
        (coin.grand, coin.major) = (new("grand", template.Transform), new("major", template.Transform));
        coin.coinText = new SceneObject("text", template.Transform).AddComponent<WorldText>();
        coin = coin.CopyObject();
        // No object here is called mini. Whatever this value leaves on show has to be gone after
        // the next assignment, even when that one is empty.
        coin.Symbol.Value = "mini";
        coin.Symbol.Value = value;
        Assert.Equal(shown, string.Join(' ', coin.Transform.Children.Where(c => c.SceneObject.ActiveSelf).Select(c => c.Name + (c.GetComponent<WorldText>() is { } text ? "=" + text.Content : ""))));
        coin.Symbol.SetVisual(SymbolVisualType.Hit, 0);
        Assert.Equal(1, coin.SortingGroup!.sortingOrder);
        coin.Symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal(0, coin.SortingGroup.sortingOrder);
    }

    /// <summary>
    /// The stops at 0.6, 0.9, 1.5 and 2.1 seconds in AnEffectGoesThroughItsThreeParts fall into
    /// start, flight, end and nothing because of these delays, so both have to be changed together.
    /// </summary>
    MovableEffect CreateEffect()
    {
        SceneObject template = SceneObject.Blueprint("Effect");
        MovableEffect effect = template.AddComponent<MovableEffect>();
        effect.presets.Add(new()
        {
            startDelay = 0.5f,
            moveDelay = 0.2f,
            endDuration = 0.5f,
            startEffectAutoDisable = true,
            movableEffectAutoDisable = true,
            startEffect = new("start", template.Transform),
            endEffect = new("end", template.Transform),
            movableEffect = new SceneObject("flight", template.Transform).AddComponent<CurveMovement>(),
        });
        return effect.CopyObject();
    }
}
