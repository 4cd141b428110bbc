/*
 * Composes two tunes as text and turns each into a clip. HomeTune and BattleTune write melodies by
 * hand, while Bars expands lists of chords into accompaniment, one pattern per bar. The tracks of
 * a tune run side by side and are aligned only by their lengths: each bar has to add up to 4 beats
 * and each section to 32, or the track drifts away from the others from that point on. A section's
 * place in the list is the same in each track, so moving one means editing all tracks of that
 * tune.
 */
using Engine.Audio.Synthesis;

namespace Content.Sounds;

/// <summary>
/// The music: a calm tune for the home level, and one with drums for battles. Both consist of eight sections of eight bars.
/// </summary>
public static class Music
{
    /// <summary>An instrument's silence during a section.</summary>
    private const string Rest = "-:32";

    /// <summary>
    /// Built once by the static initializer, together with Battle, and then kept. The first use of
    /// either one pays for both.
    /// </summary>
    public static SoundClip Home { get; } = HomeTune().ToClip("Home");

    public static SoundClip Battle { get; } = BattleTune().ToClip("Battle");

    /// <summary>
    /// The order of the sections is opening, verse, verse, bridge, verse, evening, dance, verse.
    /// The melody passes between marimba, whistle and lute, and the accompaniment thins out or
    /// fills up around it.
    /// </summary>
    private static Tune HomeTune()
    {
        // A note without a length takes one beat. The first bar is 0.5 + 0.5 + 1 + 1.5 + 0.5 = 4.
        const string verse =
            """
            g4:.5 a4:.5 c5 e5:1.5 d5:.5 | c5 a4 g4:2 | a4:.5 c5:.5 f5 e5:1.5 c5:.5 | d5:3 - |
            g4:.5 a4:.5 c5 e5:1.5 g5:.5 | a5 f5 c5:2 | b4:.5 d5:.5 f5 d5 b4 | c5:3 - |
            """;
        // Its bars match bridgeChords one to one, as those of the other melodies match their own
        // chords. A changed note should be checked against the chord at the same position.
        const string bridge =
            """
            a5:1.5 g5:.5 f5 c5 | b4 d5 g5:2 | g5:1.5 e5:.5 b4 e5 | c5 e5 a5:2 |
            a5:.5 g5:.5 f5 e5:.5 d5:.5 c5 | d5 e5:.5 f5:.5 g5:2 | e5:1.5 c5:.5 g4 c5 | d5:3 - |
            """;

        const string evening =
            """
            e5:2 c5 d5 | b4:3 - | c5:2 a4 c5 | g4:3 - |
            f4 a4 d5 f5 | e5:2 c5 a4 | a4:1.5 c5:.5 f5 e5 | d5:3 - |
            """;
        // Written over two bars per line in places, but still eight bars, to fit danceChords.
        const string dance =
            """
            e5:.5 g5:.5 e5:.5 c5:.5 g4 c5 | f5:.5 a5:.5 f5:.5 c5:.5 a4:2 |
            e5:.5 g5:.5 e5:.5 c5:.5 g4 e5 | d5:1.5 b4:.5 g4:2 |
            c5:.5 e5:.5 a5 e5 c5 | a4:.5 c5:.5 f5 c5 a4 | b4:.5 d5:.5 g5:.5 f5:.5 d5 b4 | c5:3 - |
            """;

        // The first four bars are one rest of 16 beats, so the harp, bass and strings begin
        // without the melody; the other four bars complete the 32.
        const string opening = "-:16 | g5:2 e5:2 | d5:2 c5:2 | a4:2 b4:2 | g4:3 -";
        // Each chord is four notes from low to high, separated by single spaces. Bars splits them,
        // and the patterns pick them by index: 0 is the bass note, and 1 to 3 form the chord above
        // it.
        const string c = "c3 g3 c4 e4";
        const string dMinor = "d3 a3 d4 f4";
        const string eMinor = "e2 b2 e3 g3";
        const string f = "f2 c3 f3 a3";
        const string g = "g2 d3 g3 b3";
        // Has f3 in place of g3. This seventh pulls towards c, which follows it at the end of the
        // verse and of the dance.
        const string g7 = "g2 d3 f3 b3";
        const string aMinor = "a2 e3 a3 c4";

        // Eight chords, one for each bar. A missing one would make the generated tracks 4 beats
        // shorter than the written melodies.
        string[] openingChords = [c, aMinor, f, g, c, aMinor, f, g];
        string[] verseChords = [c, aMinor, f, g, c, f, g7, c];
        string[] bridgeChords = [f, g, eMinor, aMinor, f, g, c, g];
        string[] eveningChords = [aMinor, eMinor, f, c, dMinor, aMinor, f, g];
        string[] danceChords = [c, f, c, g, aMinor, f, g7, c];

        // Only the harp plays in all sections. The other generated tracks repeat this order in
        // their own lists, with null where they are silent.
        string[][] allSections = [openingChords, verseChords, verseChords, bridgeChords,
            verseChords, eveningChords, danceChords, verseChords];

        // In the fifth section marimba and lute play the verse together. In the last one the
        // whistle has it alone, raised by an octave through Transpose.
        return new Tune(100,
            new TuneTrack(Instruments.Marimba, $"{opening} {verse} {Rest} {bridge} {verse} {Rest} {Rest} {Rest}")
            {
                Volume = 0.8f,
                Pan = -0.2f,
            },
            new TuneTrack(Instruments.Whistle, $"{Rest} {Rest} {verse} {Rest} {Rest} {Rest} {Rest} {verse}")
            {
                Volume = 0.45f,
                Pan = 0.25f,
                Transpose = 12,
            },
            new TuneTrack(Instruments.Whistle, $"{Rest} {Rest} {Rest} {Rest} {Rest} {evening} {Rest} {Rest}")
            {
                Volume = 0.6f,
                Pan = 0.25f,
            },
            new TuneTrack(Instruments.Lute, $"{Rest} {Rest} {Rest} {Rest} {verse} {Rest} {dance} {Rest}")
            {
                Volume = 0.65f,
                Pan = 0.15f,
            },
            new TuneTrack(Instruments.Harp, Bars(Ripple, allSections)) { Volume = 0.5f, Pan = 0.3f },
            new TuneTrack(Instruments.Bass, Bars(static notes => $"{notes[0]}:2.5 {notes[1]}:1.5",
                openingChords, verseChords, verseChords, bridgeChords, verseChords, null, danceChords, null))
            {
                Volume = 0.35f,
            },
            new TuneTrack(Instruments.Strings, Bars(static notes => $"{notes[1]}+{notes[2]}+{notes[3]}:4",
                openingChords, null, verseChords, bridgeChords, verseChords, eveningChords, null, verseChords))
            {
                Volume = 0.4f,
            },
            new TuneTrack(Instruments.Shaker, Bars(static _ => "-:.5 c4:.5? -:.5 c4:.5 -:.5 c4:.5? -:.5 c4:.25 c4:.25?",
                null, null, verseChords, bridgeChords, verseChords, null, danceChords, null))
            {
                Volume = 0.2f,
                Pan = -0.35f,
            },
            new TuneTrack(Instruments.HandDrum, Bars(static _ => "c3? - g3:1.5? c3:.5?",
                null, null, verseChords, bridgeChords, verseChords, null, danceChords, null))
            {
                Volume = 0.22f,
                Pan = 0.1f,
            });

        // Eight half beats up and down the chord. For c it starts with c3, g3, c4, e4 and then
        // turns back to c4.
        static string Ripple(string[] n) =>
            $"{n[0]}:.5 {n[1]}:.5? {n[2]}:.5? {n[3]}:.5 {n[2]}:.5? {n[1]}:.5? {n[2]}:.5? {n[3]}:.5?";
    }

    /// <summary>
    /// The order is march, call, answer, charge, played twice. The horn leaves the first answer and
    /// the second march to the marimba; in the last two sections both play, the marimba an octave
    /// higher.
    /// </summary>
    private static Tune BattleTune()
    {
        // The c#4 in the fourth bar needs the chord a, which contains c#, rather than aMinor.
        const string march =
            """
            d4:2 a3:2 | d4 e4 f4:2 | d4:2 bb3:2 | c#4:3 - |
            d4:2 f4:2 | a4:2 c5:2 | bb4 a4 g4 f4 | e4:3 - |
            """;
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
        const string charge =
            """
            f4:.5 a4:.5 c5:2 a4 | g4:.5 c5:.5 e5:2 c5 | f5:1.5 e5:.5 d5 a4 | bb4 d5 f5:2 |
            c5:.5 c5:.5 f5 e5:.5 d5:.5 c5 | e5:1.5 d5:.5 c5 g4 | bb4 d5 g4 bb4 | a4:3 - |
            """;

        // The major chord, whose c# leads back to d. It closes the march, the answer and the
        // charge, so that the next section can start on d or f.
        const string a = "a2 e3 a3 c#4";
        // Used in the sixth bar of the call, where the melody has c5 and the c# of the major chord
        // would clash.
        const string aMinor = "a2 e3 a3 c4";
        const string bFlat = "bb2 f3 bb3 d4";
        const string c = "c2 g2 c3 e3";
        const string d = "d2 a2 d3 f3";
        const string f = "f2 c3 f3 a3";
        const string g = "g2 d3 g3 bb3";

        string[] marchChords = [d, d, bFlat, a, d, f, g, a];
        string[] callChords = [d, c, f, g, d, aMinor, g, d];
        string[] answerChords = [d, g, f, a, d, c, g, a];
        string[] chargeChords = [f, c, d, bFlat, f, c, g, a];

        // During the march, the lute, the big drum and the shaker are silent.
        string[]?[] loudSections = [null, callChords, answerChords, chargeChords, null, callChords, answerChords, chargeChords];
        // Replaces the two nulls with the march chords. Bass, strings and hand drum use this list
        // and so carry the march, while tracks given loudSections rest.
        string[][] allSections = [.. loudSections.Select(chords => chords ?? marchChords)];

        return new Tune(138,
            new TuneTrack(Instruments.Horn, $"{march} {call} {Rest} {charge} {Rest} {call} {answer} {charge}")
            {
                Volume = 0.7f,
                Pan = -0.1f,
            },
            new TuneTrack(Instruments.Marimba, $"{Rest} {Rest} {answer} {Rest} {march} {Rest} {answer} {charge}")
            {
                Volume = 0.6f,
                Pan = 0.3f,
                Transpose = 12,
            },
            new TuneTrack(Instruments.Lute, Bars(Drive, loudSections)) { Volume = 0.6f, Pan = 0.35f },
            new TuneTrack(Instruments.Bass, Bars(static n => $"{n[0]} {n[0]}:.5 {n[0]}:.5 {n[1]} {n[0]}", allSections))
            {
                Volume = 0.5f,
            },
            new TuneTrack(Instruments.Strings, Bars(static n => $"{n[1]}+{n[2]}+{n[3]}:4", allSections)) { Volume = 0.4f },
            new TuneTrack(Instruments.BigDrum, Bars(static _ => "c2! -:.5 c2:.5? c2 -", loudSections)) { Volume = 0.6f },
            new TuneTrack(Instruments.HandDrum,
                Bars(static _ => "-:.5 c3:.5? g3:.5! c3:.5? -:.5 c3:.5? g3:.5! g3:.25? g3:.25", allSections))
            {
                Volume = 0.45f,
                Pan = -0.3f,
            },
            new TuneTrack(Instruments.Shaker,
                Bars(static _ => string.Join(' ', Enumerable.Repeat("c4:.25 c4:.25? c4:.25? c4:.25?", 4)), loudSections))
            {
                Volume = 0.22f,
                Pan = 0.4f,
            })
        {
            // Set on the whole tune, so it applies to the mix and not to a single track.
            Reverb = 0.18f,
        };

        // Adds up to 4 beats from halves and quarters. It uses only the notes 1 to 3, leaving the
        // lowest to the bass.
        static string Drive(string[] n) =>
            $"{n[2]}:.5! {n[3]}:.25 {n[2]}:.25? {n[1]}:.5 {n[2]}:.5 {n[3]}:.5! {n[2]}:.25 {n[1]}:.25? {n[2]}:.5 {n[3]}:.5";
    }

    /// <summary>Writes the accompaniment of each bar from the notes of its chord.</summary>
    /// <param name="sections">The chords of each section, or null if the instrument is silent.</param>
    private static string Bars(Func<string[], string> pattern, params string[]?[] sections) =>
        string.Join(" | ", sections.SelectMany(chords =>
            chords is null ? [Rest] : chords.Select(chord => pattern(chord.Split(' ')))));
}
