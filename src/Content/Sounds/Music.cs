using Engine.Audio.Synthesis;

namespace Content.Sounds;

/// <summary>The music: a calm tune for the home level, and one with drums for battles.</summary>
public static class Music
{
    public static SoundClip Home { get; } = HomeTune().ToClip("Home");

    public static SoundClip Battle { get; } = BattleTune().ToClip("Battle");

    private static Tune HomeTune()
    {
        const string verse =
            """
            g4:.5 a4:.5 c5 e5:1.5 d5:.5 | c5 a4 g4:2 | a4:.5 c5:.5 f5 e5:1.5 c5:.5 | d5:3 - |
            g4:.5 a4:.5 c5 e5:1.5 g5:.5 | g5 e5 b4:2 | a4:.5 c5:.5 f5 d5 b4 | c5:3 - |
            """;
        const string bridge =
            """
            a5:1.5 g5:.5 f5 c5 | b4 d5 g5:2 | g5:1.5 e5:.5 b4 e5 | c5 e5 a5:2 |
            a5:.5 g5:.5 f5 e5:.5 d5:.5 c5 | d5 e5:.5 f5:.5 g5:2 | e5:1.5 c5:.5 g4 c5 | d5:3 - |
            """;
        const string rest = "-:32";
        string[] verseChords = ["c3 g3 c4 e4", "a2 e3 a3 c4", "f2 c3 f3 a3", "g2 d3 g3 b3",
            "c3 g3 c4 e4", "e2 b2 e3 g3", "f2 c3 f3 a3", "c3 g3 c4 e4"];
        string[] bridgeChords = ["f2 c3 f3 a3", "g2 d3 g3 b3", "e2 b2 e3 g3", "a2 e3 a3 c4",
            "f2 c3 f3 a3", "g2 d3 g3 b3", "c3 g3 c4 e4", "g2 d3 g3 b3"];
        string[] chords = [.. verseChords, .. verseChords, .. bridgeChords, .. verseChords];
        return new Tune(100,
            new TuneTrack(Instruments.Marimba, $"{verse} {rest} {bridge} {verse}") { Volume = 0.8f, Pan = -0.2f },
            new TuneTrack(Instruments.Whistle, $"{rest} {verse} {rest} {rest}")
            {
                Volume = 0.75f,
                Pan = 0.25f,
                Transpose = 12,
            },
            new TuneTrack(Instruments.Marimba, $"{rest} {rest} {rest} {verse}")
            {
                Volume = 0.3f,
                Pan = 0.3f,
                Transpose = 12,
            },
            new TuneTrack(Instruments.Harp, Bars(chords, Ripple)) { Volume = 0.55f, Pan = 0.3f },
            new TuneTrack(Instruments.Bass, Bars(chords, notes => $"{notes[0]}:2.5 {notes[1]}:1.5")) { Volume = 0.4f },
            new TuneTrack(Instruments.Strings, Bars(chords, notes => $"{notes[1]}+{notes[2]}+{notes[3]}:4"))
            {
                Volume = 0.4f,
            },
            new TuneTrack(Instruments.Shaker, Repeat("-:.5 c4:.5? -:.5 c4:.5 -:.5 c4:.5? -:.5 c4:.25 c4:.25?", 32))
            {
                Volume = 0.2f,
                Pan = -0.35f,
            },
            new TuneTrack(Instruments.HandDrum, Repeat("c3? - g3:1.5? c3:.5?", 32))
            {
                Volume = 0.22f,
                Pan = 0.1f,
            });

        static string Ripple(string[] n) =>
            $"{n[0]}:.5 {n[1]}:.5? {n[2]}:.5? {n[3]}:.5 {n[2]}:.5? {n[1]}:.5? {n[2]}:.5? {n[3]}:.5?";
    }

    private static Tune BattleTune()
    {
        const string call =
            """
            d4:1.5 d4:.5 f4 a4 | g4:1.5 f4:.5 e4:2 | f4:1.5 f4:.5 a4 c5 | bb4:1 a4:1 g4:2 |
            d4:1.5 d4:.5 f4 a4 | d5:1.5 c5:.5 a4:2 | bb4 a4 g4 e4 | d4:3 - |
            """;
        const string answer =
            """
            a4:.5 a4:.5 d5 c5 a4 | bb4 g4 d5:2 | c5:.5 c5:.5 f5 e5 c5 | a4:3 - |
            a4:.5 a4:.5 d5 e5 f5 | e5 d5 c5:2 | bb4:1.5 c5:.5 d5 bb4 | a4:3 - |
            """;
        const string rest = "-:32";
        string[] first = ["d2 a2 d3 f3", "c2 g2 c3 e3", "f2 c3 f3 a3", "g2 d3 g3 bb3",
            "d2 a2 d3 f3", "a2 e3 a3 c4", "g2 d3 g3 bb3", "d2 a2 d3 f3"];
        string[] second = ["d2 a2 d3 f3", "g2 d3 g3 bb3", "f2 c3 f3 a3", "a2 e3 a3 c#4",
            "d2 a2 d3 f3", "c2 g2 c3 e3", "g2 d3 g3 bb3", "a2 e3 a3 c#4"];
        string[] chords = [.. first, .. second, .. first, .. second];
        return new Tune(138,
            new TuneTrack(Instruments.Horn, $"{call} {rest} {call} {answer}") { Volume = 0.7f, Pan = -0.1f },
            new TuneTrack(Instruments.Marimba, $"{rest} {answer} {rest} {answer}")
            {
                Volume = 0.6f,
                Pan = 0.3f,
                Transpose = 12,
            },
            new TuneTrack(Instruments.Lute, Bars(chords, Drive)) { Volume = 0.6f, Pan = 0.35f },
            new TuneTrack(Instruments.Bass, Bars(chords, notes => $"{notes[0]} {notes[0]}:.5 {notes[0]}:.5 {notes[1]} {notes[0]}"))
            {
                Volume = 0.6f,
            },
            new TuneTrack(Instruments.Strings, Bars(chords, notes => $"{notes[1]}+{notes[2]}+{notes[3]}:4"))
            {
                Volume = 0.35f,
            },
            new TuneTrack(Instruments.BigDrum, Repeat("c2! -:.5 c2:.5? c2 -", 32)) { Volume = 0.8f },
            new TuneTrack(Instruments.HandDrum, Repeat("-:.5 c3:.5? g3:.5! c3:.5? -:.5 c3:.5? g3:.5! g3:.25? g3:.25", 32))
            {
                Volume = 0.45f,
                Pan = -0.3f,
            },
            new TuneTrack(Instruments.Shaker, Repeat("c4:.25 c4:.25? c4:.25? c4:.25?", 128)) { Volume = 0.22f, Pan = 0.4f })
        {
            Reverb = 0.18f,
        };

        static string Drive(string[] n) =>
            $"{n[2]}:.5! {n[3]}:.25 {n[2]}:.25? {n[1]}:.5 {n[2]}:.5 {n[3]}:.5! {n[2]}:.25 {n[1]}:.25? {n[2]}:.5 {n[3]}:.5";
    }

    private static string Bars(IEnumerable<string> chords, Func<string[], string> pattern) =>
        string.Join(" | ", chords.Select(chord => pattern(chord.Split(' '))));

    private static string Repeat(string bar, int times) => string.Join(' ', Enumerable.Repeat(bar, times));
}
