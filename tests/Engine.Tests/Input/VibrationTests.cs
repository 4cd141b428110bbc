/*
 * Checks that a vibration reaches the motors only while it is switched on and the player uses the
 * gamepad. Scripted input acts for the player, and the Motors callback notes each strength for the
 * assertions.
 */
namespace Engine.Tests.Input;

public sealed class VibrationTests
{
    [Fact]
    public void The_gamepad_vibrates_for_a_while_if_the_player_uses_it_and_wants_that()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var vibration = loop.Module<Vibration>();
        var player = new ScriptedInput { PadStick = Vector2.UnitX };
        loop.Module<InputDevices>().Source = player;

        var strength = 0f;
        vibration.Motors = value =>
        {
            strength = value;
            return true;
        };
        loop.RunVirtual(0.1);

        vibration.Play(0.5f, 1);
        loop.RunVirtual(0.8);
        Assert.Equal(0.5f, strength);

        // 0.8 and 0.4 seconds make 1.2, which is past the vibration's length of 1.
        loop.RunVirtual(0.4);
        Assert.Equal(0, strength);

        vibration.IsOn = false;
        vibration.Play(0.5f, 1);
        Assert.Equal(0, strength);

        // The player takes the keyboard.
        vibration.IsOn = true;
        player.PadStick = Vector2.Zero;
        player.Tap(Key.W);
        loop.RunVirtual(0.1);
        vibration.Play(0.5f, 1);
        Assert.Equal(0, strength);
    }
}
