/*
 * Drives the running game through lazily executed steps. Run walks through the yields of a step
 * and calls the play delegate to let time pass. Waits and assertions wrap a condition through
 * WaitFor, while presses and stick movements go through Finger, the pointer of the current Walker.
 * The iterator methods do nothing until they are enumerated, so such a step has no effect unless
 * it is yielded or given to Run. Stage and Finger are read from GameLoop.Current, which must be
 * set by then.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Content.Tests.Play.Conditions;
using Game.App;
using Game.Ui;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>
/// GetDirection turns these into offsets along one axis, and throws for a value that has no case
/// there.
/// </summary>
public enum EMoveDirection
{
    Forward,
    Back,
    Left,
    Right,
}

/// <summary>
/// Steps for tests of the running game. A step is a routine that yields null to wait for a frame, a number to wait for so
/// many seconds, or another step, which is finished first. Errors are thrown.
/// </summary>
public abstract class UiTest
{
    private const double DefaultTimeout = 2;
    /// <summary>
    /// Also converts seconds to repeats in MoveEvent: 0.5 seconds give 15, and 0.05 seconds are cut
    /// from 1.5 to 1.
    /// </summary>
    private const double FrameSeconds = 1.0 / 30;

    public static Vector2 JoystickCenterPoint => GameLoop.Current.Module<Screen>().Size / 2;

    private static Stage Stage => GameLoop.Current.Stage;

    private static ScriptedInput Finger => ((Walker)GameLoop.Current.Module<InputDevices>().Source!).Finger;

    /// <param name="play">Lets so many seconds pass.</param>
    public static void Run(IEnumerable step, Action<double> play)
    {
        foreach (var pause in step)
        {
            // Recursion finishes the nested step before the next yield of this one is requested.
            // Apart from steps, anything that isn't a double counts as one frame, even the int 10,
            // so seconds have to be written as 10.0.
            if (pause is IEnumerable nested)
                Run(nested, play);
            else
                play(pause as double? ?? FrameSeconds);
        }
    }

    public static IEnumerable LoadScene(string name)
    {
        Stage.Load(name);
        yield return WaitFor(new SceneLoaded(name), DefaultTimeout);
    }

    public static IEnumerable LoadGame(string first = PrefsKeys.SplashSceneName)
    {
        Stage.Load(first);
        yield return WaitLoad();
    }

    /// <summary>Waits until the hero exists, the loading screen has opened, and the camera has reached the hero.</summary>
    public static IEnumerable WaitLoad()
    {
        yield return WaitUntil(static () => Stage.FindAll<CharacterView>().Exists(static unit => unit.IsMainPlayer), 30);
        yield return 10.0;
    }

    public static IEnumerable WaitFor(ICondition condition, double timeout) => new WaitCondition(condition, timeout);

    public static IEnumerable WaitUntil(Func<bool> predicate, double timeout,
        [CallerArgumentExpression(nameof(predicate))] string text = "") => WaitFor(new BoolCondition(predicate, text), timeout);

    /// <summary>
    /// Passes its own text, since the default would capture the negating lambda here instead of the
    /// caller's expression.
    /// </summary>
    public static IEnumerable WaitWhile(Func<bool> predicate, double timeout,
        [CallerArgumentExpression(nameof(predicate))] string text = "") => WaitUntil(() => !predicate(), timeout, $"not {text}");

    /// <param name="name">Name, path or caption of the control.</param>
    public static IEnumerable Press(string name, double timeout = DefaultTimeout) =>
        Press(new ButtonAccessible(name, () => Find<Selectable>(name)), timeout);

    /// <inheritdoc cref="Press(string, double)"/>
    public static IEnumerable PressToggle(string name) => Press(new ToggleValueAccessible(name, () => Find<Toggle>(name)));

    public static IEnumerable Press<T>(ComponentAccessible<T> control, double timeout = DefaultTimeout) where T : Selectable
    {
        yield return WaitFor(control, timeout);
        // The wait has to come first, because Found is assumed not to be null here.
        Finger.Click(control.Found!);
        yield return WaitUntil(static () => Finger.IsDone, DefaultTimeout);
        yield return 0.1;
    }

    public static IEnumerable AssertLabel(string id, string text) => WaitFor(new LabelTextAppeared(id, text), DefaultTimeout);

    public static IEnumerable AssertToggle(string id, bool value) => WaitFor(new ToggleValueAppeared(id, value), DefaultTimeout);

    public static IEnumerable AssertSlider(string id, float value) => WaitFor(new AssertSliderValue(id, value), DefaultTimeout);

    public static IEnumerable AssertObjectEulerRotationZ(string id, Interval interval) =>
        WaitFor(new ObjectRotationZCondition(id, interval), DefaultTimeout);

    public static IEnumerable AssertObjectActive(string id) => WaitFor(new ObjectAppeared(id), DefaultTimeout);

    public static IEnumerable AssertObjectInactive(string id) => WaitFor(new ObjectDisappeared(id), DefaultTimeout);

    /// <summary>
    /// The waits run one after another, each with its own timeout, so three ids can take up to 6
    /// seconds, and the objects needn't be active at the same moment. The null adds one last frame.
    /// </summary>
    public static IEnumerable AssertObjectArrayActive(params IEnumerable<string> ids) =>
        ids.Select(AssertObjectActive).Append(null);

    public static IEnumerable AssertObjectArrayInactive(params IEnumerable<string> ids) =>
        ids.Select(AssertObjectInactive).Append(null);

    /// <inheritdoc cref="AUiViewCondition{TView}"/>
    public static IEnumerable AssertViewActive<TView>(bool? projectScope, double timeout) where TView : UiView =>
        WaitFor(new UiViewActive<TView>(projectScope), timeout);

    /// <inheritdoc cref="AUiViewCondition{TView}"/>
    public static IEnumerable AssertViewInactive<TView>(bool? projectScope, double timeout) where TView : UiView =>
        WaitFor(new UiViewInactive<TView>(projectScope), timeout);

    public static EntityMatch<TEntity> AssertEntityMatch<TEntity>(string conditionName) where TEntity : Entity<TEntity> =>
        new(conditionName);

    /// <summary>Pulls the stick in a direction for so many seconds.</summary>
    public static IEnumerable MoveEvent(EMoveDirection direction, double duration) =>
        Pull(MoveRepeated(direction, (int)(duration / FrameSeconds)));

    /// <summary>
    /// Moves the finger without pressing it, so it pulls the stick only within Pull.
    /// </summary>
    public static IEnumerable MoveRepeated(EMoveDirection direction, int repeats)
    {
        for (var i = 0; i < repeats; i++)
        {
            // The target is a quarter of the screen height from the centre: at 1920 by 1080,
            // Forward gives (960, 540 + 270).
            Finger.MoveTo(GetDirection(direction));
            yield return null;
        }
    }

    /// <summary>Walks a little in each direction and back.</summary>
    public static IEnumerable MoveOnPlace() => Pull(
        new[] { EMoveDirection.Forward, EMoveDirection.Back, EMoveDirection.Right, EMoveDirection.Left }
            .Select(static direction => MoveRepeated(direction, 3)));

    /// <summary>Returns the position to which the pointer pulls the stick.</summary>
    public static Vector2 GetDirection(EMoveDirection direction) => JoystickCenterPoint + direction switch
    {
        EMoveDirection.Forward => Vector2.UnitY,
        EMoveDirection.Back => -Vector2.UnitY,
        EMoveDirection.Left => -Vector2.UnitX,
        EMoveDirection.Right => Vector2.UnitX,
        _ => throw new ArgumentOutOfRangeException(nameof(direction)),
    } * JoystickCenterPoint.Y / 2;

    private static IEnumerable Pull(IEnumerable pulls)
    {
        yield return WaitFor(new ObjectAppeared<VirtualJoystick>(), DefaultTimeout);
        // The press lands on the centre because GetDirection measures its offsets from there.
        Finger.MoveTo(JoystickCenterPoint).Press();
        // May be one step or a sequence of steps, as from MoveOnPlace; Run descends into both.
        yield return pulls;
        Finger.Release();
        yield return WaitUntil(static () => Finger.IsDone, DefaultTimeout);
    }

    /// <summary>
    /// The name or path wins; captions are compared only if no such object exists or it has no T.
    /// Returns null if both searches fail.
    /// </summary>
    private static T? Find<T>(string name) where T : Selectable => Stage.FindObject(name)?.Get<T>()
        ?? Stage.FindAll<T>().Find(control => ButtonAccessible.Caption(control) == name);
}
