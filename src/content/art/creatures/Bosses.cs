/*
 * Builds two figures in human shape as lists of parts that hang on a body, from the far side to
 * the near, with the ground at y 0. The caller's tone colours their cloth, while skin, wood and
 * hair are fixed here. A second action on a part draws it from behind, with a knot, a crest or
 * bound hair in place of the front. GateKeeper uses Leg and Door for both of his sides, and
 * Mistress uses Robe and Hem for both views of her curtain. Fists come from Ogres, and her face
 * from the code that draws the figures.
 */
using ONYR.Content.Art.Figures;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Creatures;

/// <summary>The two whom the ink took: they were people, and it shows.</summary>
public static class Bosses
{
    private static readonly Tone Sumi = Palette.Two("#4A4150", "#17141C");
    private static readonly Tone Wood = Palette.Two("#8A5A34", "#4A2C18");
    private static readonly Tone Skin = Palette.Two("#E0A882", "#B87A56");
    private static readonly SkiaSharp.SKColor Muscles = SkiaSharp.SKColor.Parse("#8A4E34");

    private static readonly Tone Curtain = Palette.Two("#7A2A3A", "#3A1420");

    /// <summary>
    /// One closed outline from the shoulders to the ground, shared by the front and the back of the
    /// curtain, so both views have the same silhouette. The lower edge has two scallops on each
    /// side and is straight between -140 and 140.
    /// </summary>
    private const string Robe = "M-30 -420Q-210 -360 -250 -60Q-256 -10 -236 0Q-214 -26 -190 0Q-164 -26 -140 0H140Q164 -26 190 0"
        + "Q214 -26 236 0Q256 -20 246 -70Q210 -360 40 -420Z";
    /// <summary>
    /// Follows the scallops of Robe at the same x values, about 22 higher, as a gold border. If the
    /// lower edge of Robe moves, this has to move with it.
    /// </summary>
    private const string Hem = "M-240 -26Q-214 -46 -190 -22Q-164 -46 -140 -22M240 -26Q214 -46 190 -22Q164 -46 140 -22";

    /// <summary>The keeper who became his gate: its doors are his shoulders.</summary>
    public static Creature GateKeeper(Tone main) => new("gatekeeper", 600, (10, -470, 140),
    [
        new("far_leg", "body", new(54, -170), i => Leg(i, main, 60)),
        new("near_leg", "body", new(-54, -170), i => Leg(i, main, -62)),
        new("far_arm", "body", new(130, -400), i =>
        {
            // The hammer is painted first and turned by 10 degrees around a point on its shaft
            // close to the hand. The arm and the fist follow, so the fingers close over the shaft.
            i.At(236, -250, () =>
            {
                i.Shape("M-10 240L-12 -180H12L10 240Z", Wood, "M2 -190V250H30V-190Z");
                i.Shape("M-96 -270H84V-170H-96Z", Palette.Steel.Dark(.25f), "M-96 -200H84V-160H-96ZM30 -280V-160H90V-280Z",
                    light: "M-88 -262H20V-252H-88Z");
                i.Shape("M-110 -280H-84V-160H-110ZM72 -280H98V-160H72Z", Palette.Gold, "M-110 -200H100V-150H-110Z");
                i.Shape(Star(-6, -220, 26, 5, .5f), main);
            }, 10);
            i.Shape("M110 -400Q190 -400 226 -310Q244 -250 226 -226Q196 -214 182 -244Q170 -290 116 -310Z", Skin,
                "M120 -330Q180 -300 190 -220H250V-360Z", shadeStrength: .6f);
            // The guard comes before the fist here, so the hand overlaps it; on the near arm it is
            // the other way round.
            i.Shape("M174 -300Q210 -316 236 -294L246 -246Q216 -228 184 -240Z", Sumi);
            i.At(232, -222, () => Ogres.Fist(i, Skin), 10, 1.15f);
        }),
        new("body", null, new(0, -240), i =>
        {
            i.Shape("M-130 -400Q0 -450 140 -400Q160 -280 116 -190Q0 -160 -106 -190Q-150 -280 -130 -400Z", Skin,
                "M50 -440Q110 -300 40 -160H170V-440Z", shadeStrength: .6f);
            i.Stroke("M-60 -344Q-20 -318 8 -346M30 -346Q60 -320 100 -346M12 -320V-250M-30 -268Q10 -250 60 -268", Muscles, 7);
            i.Shape("M-130 -400L-60 -424L60 -180L10 -170Z", main, "M-30 -300L60 -180L10 -170Z");
            i.Line("M-112 -398L20 -178M-70 -414L52 -188", Palette.Gold.Top, 6);
            // The rope is laid over the lower ends of the sash, which stop at y -180 and -170, and
            // so hides where they are cut off.
            i.Shape("M-118 -226Q0 -190 126 -226L132 -150Q0 -110 -122 -150Z", Palette.Paper, "M40 -230V-110H140V-230Z");
            i.Line("M-116 -200Q0 -166 126 -200M-118 -176Q0 -142 128 -176", Palette.SoftInk, 4);
            i.Shape("M-44 -150H52L60 -30L8 -8L-50 -30Z", main, "M20 -160V0H70V-160Z");
            i.Line("M-36 -144L-42 -36L8 -18L52 -36L45 -144", Palette.Gold.Top, 5);
            i.Shape(Star(6, -86, 26, 5, .5f), Palette.Gold);
            i.Stroke("M140 -390Q100 -340 120 -290Q140 -250 112 -200M150 -360Q120 -320 140 -280", Palette.Night, 22, .8f);
        }, i =>
        {
            // The outline of the trunk is that of the front, so the two must change together.
            i.Shape("M-130 -400Q0 -450 140 -400Q160 -280 116 -190Q0 -160 -106 -190Q-150 -280 -130 -400Z", Skin,
                "M50 -440Q110 -300 40 -160H170V-440Z", shadeStrength: .6f);
            i.Stroke("M6 -400Q12 -320 6 -240M-80 -380Q-40 -350 -44 -300M94 -380Q54 -350 58 -300", Muscles, 7);
            // The sash of the front view mirrored at x 5: -130 becomes 140 and 60 becomes -50. It
            // thus crosses the back from the proper shoulder, and its two gold lines are mirrored
            // in the same way.
            i.Shape("M140 -400L70 -424L-50 -180L0 -170Z", main, "M40 -300L-50 -180L0 -170Z");
            i.Line("M122 -398L-10 -178M80 -414L-42 -188", Palette.Gold.Top, 6);
            i.Shape("M-118 -226Q0 -190 126 -226L132 -150Q0 -110 -122 -150Z", Palette.Paper, "M40 -230V-110H140V-230Z");
            i.Line("M-116 -200Q0 -166 126 -200M-118 -176Q0 -142 128 -176", Palette.SoftInk, 4);
            i.Shape("M6 -178L-40 -206L-44 -160ZM6 -178L54 -206L58 -160ZM-8 -176L-26 -84L4 -96L34 -80L20 -176Z", Palette.Paper);
        }),
        new("far_door", "body", new(130, -400), i => Door(i, main, 1)),
        new("head", "body", new(8, -410), i =>
        {
            // The knot and the hair come before the face, which covers their middle and leaves
            // hair showing around it.
            i.Shape("M-20 -566Q-30 -604 8 -612Q50 -604 36 -566Z", Sumi);
            i.Shape("M-66 -478Q-76 -566 8 -570Q92 -566 84 -478L72 -440H-54Z", Sumi);
            i.Shape("M-56 -490Q-54 -540 8 -540Q72 -540 74 -490Q74 -424 8 -410Q-54 -424 -56 -490Z", Palette.Two("#E8B48E", "#C08660"),
                "M36 -540Q60 -470 30 -410H90V-540Z", shadeStrength: .6f);
            // The ink runs down over the side where the right eye was, and the eye drawn
            // afterwards shines through it.
            i.Stroke("M76 -530Q40 -506 52 -470Q64 -440 40 -416M80 -500Q56 -486 64 -456", Palette.Night, 20, .9f, .3f);
            i.Stroke("M-44 -502Q-24 -518 -4 -504M58 -504Q40 -518 22 -504", Palette.Ink, 12, .6f, .5f);
            i.Stroke("M-38 -482Q-24 -492 -10 -482", Palette.Ink, 7, .5f, .5f);
            i.Shape("M26 -486Q42 -496 58 -484Q42 -474 26 -486Z", "#FFD070");
            // The second figure in this path is the mouth. It runs against the direction of the
            // beard around it, which leaves a hole where the face shows.
            i.Shape(
                "M-56 -466Q-40 -440 -14 -452Q8 -462 32 -452Q58 -440 74 -466Q70 -396 8 -376Q-52 -396 -56 -466Z"
                    + "M-10 -440Q8 -430 28 -440Q8 -446 -10 -440Z",
                Sumi);
        }, i =>
        {
            i.Shape("M-20 -566Q-30 -604 8 -612Q50 -604 36 -566Z", Sumi);
            // From behind, the hair goes on down to y -412, where the front view has the face.
            i.Shape("M-66 -478Q-76 -566 8 -570Q92 -566 84 -478Q78 -424 8 -412Q-58 -424 -66 -478Z", Sumi,
                light: "M-46 -490Q-44 -534 -10 -546Q-28 -520 -28 -488Z");
            i.Stroke("M-34 -470Q-20 -520 4 -560M8 -430V-560M52 -470Q38 -520 14 -560", Palette.SoftInk, 4, .4f, .4f);
            i.Shape("M-18 -572Q8 -560 36 -572L34 -556Q8 -546 -16 -556Z", main);
        }),
        new("near_arm", "body", new(-120, -400), i =>
        {
            i.Shape("M-100 -400Q-190 -390 -206 -290Q-214 -220 -190 -196Q-160 -186 -146 -212Q-146 -270 -96 -300Z",
                Skin, "M-210 -230Q-160 -230 -100 -310V-180H-220Z", shadeStrength: .6f);
            // The fist is drawn before the guard, which then covers the wrist.
            i.At(-178, -190, () => Ogres.Fist(i, Skin), 88, 1.2f);
            i.Shape("M-208 -284Q-172 -300 -140 -272L-140 -222Q-172 -206 -210 -226Z", Sumi);
        }),
        new("near_door", "body", new(-120, -400), i => Door(i, main, -1)),
    ]);

    /// <summary>The lady of the night theatre; her robe is the curtain, and the threads go to everybody's hands.</summary>
    public static Creature Mistress(Tone main) => new("mistress", 620, (10, -462, 140),
    [
        new("curtain", "body", new(0, -300), i =>
        {
            // The front needs only plain folds, since the body and the sleeves cover most of it;
            // the stripes and the crest are on the back.
            i.Shape(Robe, Curtain, "M120 -420V20H270V-420Z");
            i.Stroke("M-90 -350Q-190 -220 -200 -10M-60 -330Q-140 -200 -150 -10M100 -350Q190 -220 200 -10M70 -330Q140 -200 150 -10",
                Palette.Night, 10);
            i.Line(Hem, Palette.Gold.Top, 7);
        }, i =>
        {
            // The stripes and the band go through inside, because they run past the edge of the
            // robe: the band from -260 to 260, and the stripes down to y 10.
            i.Shape(Robe, Curtain, "M120 -420V20H270V-420Z", inside: () =>
            {
                // The stripes of a stage's curtain, which fall from the shoulders.
                i.Flat("M-62 -420Q-150 -200 -176 10H-92Q-84 -200 -28 -420ZM72 -420Q160 -200 186 10H102Q94 -200 38 -420Z", main.Dark(.12f));
                i.Line("M-62 -420Q-150 -200 -176 10M-28 -420Q-84 -200 -92 10M38 -420Q94 -200 102 10M72 -420Q160 -200 186 10",
                    Palette.Gold.Bottom, 4);
                i.Flat("M-260 -92Q0 -54 260 -92V-70Q0 -32 -260 -70Z", Palette.Gold);
            });
            i.Stroke("M-110 -330Q-206 -200 -222 -16M120 -330Q212 -200 224 -16M-40 -150Q-52 -70 -48 -6M50 -150Q62 -70 58 -6",
                Palette.Night, 9);
            i.Line(Hem, Palette.Gold.Top, 7);
            i.Shape(Circle(5, -112, 66), Palette.Lacquer, "M20 -200V-40H90V-200Z", shadeStrength: .5f);
            i.Crest(5, -112, 50, Palette.Gold.Top);
        }),
        new("hair", "head", new(6, -460), i =>
            i.Shape(
                "M-76 -470C-120 -330 -110 -240 -140 -150Q-100 -170 -80 -140Q-40 -170 6 -140Q50 -170 90 -140Q110 -170 148 -150"
                    + "C122 -240 130 -330 90 -470Z",
                Sumi, "M30 -480V-130H150V-480Z"), i =>
        {
            // The outline narrows at about y -336, where the hair is tied, and widens again below.
            // The paper and the cord further down are placed to fit that waist.
            i.Shape(
                "M-74 -450Q-84 -548 6 -551Q96 -548 86 -450C84 -400 80 -360 62 -336C96 -290 98 -240 74 -196Q64 -216 52 -214Q36 -190 6 -176"
                    + "Q-24 -190 -40 -214Q-52 -216 -62 -196C-86 -240 -84 -290 -50 -336C-68 -360 -72 -400 -74 -450Z",
                Sumi, "M46 -560Q24 -330 50 -170H110V-560Z",
                light: "M-52 -452Q-56 -516 -16 -532Q-36 -500 -34 -440Q-32 -400 -20 -372L-34 -366Q-50 -400 -52 -452Z");
            // The strands stop at y -350 and go on from -322, which leaves the place of the tie
            // free.
            i.Stroke("M-16 -540Q-44 -430 -14 -350M6 -546V-350M30 -540Q56 -430 26 -350M-24 -322Q-58 -270 -40 -222M-2 -322Q-16 -250 0 -192"
                + "M20 -322Q34 -250 26 -200M36 -322Q70 -270 54 -222", Palette.SoftInk, 4, .4f, .4f);
            // Folded paper and a cord hold it.
            i.Shape("M-44 -344L-104 -372L-92 -340L-108 -306L-44 -318ZM56 -344L116 -372L104 -340L120 -306L56 -318Z", Palette.Paper,
                "M-108 -330L6 -334L120 -330V-300H-108Z");
            // The wrapping covers the inner ends of the paper wings, the cord covers the wrapping,
            // and the bead hides where the cord's loops start.
            i.Shape("M-48 -352Q6 -338 60 -352L56 -310Q6 -298 -44 -310Z", Palette.Paper, "M20 -360V-290H70V-360Z");
            i.Line("M-46 -332Q6 -318 58 -332M2 -326Q-20 -280 -16 -240M10 -326Q32 -280 30 -244", Palette.Lacquer.Top, 7);
            i.Shape(Circle(6, -325, 11), Palette.Lacquer);
            i.Shape("M-34 -456Q6 -484 48 -456L42 -430Q6 -446 -28 -430Z", Palette.Gold,
                light: "M-34 -456Q6 -484 48 -456L46 -448Q6 -474 -32 -448Z");
        }),
        new("far_sleeve", "body", new(50, -330), i =>
        {
            i.Shape("M36 -352Q130 -370 190 -410L214 -384Q220 -260 180 -190Q140 -200 130 -240Q120 -290 48 -300Z", main,
                "M60 -310Q140 -330 210 -380L200 -180H100Z");
            i.Shape("M190 -412Q214 -440 230 -436L226 -420L244 -416L230 -404L240 -392L216 -386Z", Palette.Paper);
            i.Line("M182 -196Q216 -268 210 -378", Palette.Gold.Top, 7);
            // The threads come after the hand, so they are seen to leave the fingers.
            Threads(i);
        }),
        new("body", null, new(0, -240), i =>
        {
            i.Shape("M-60 -350Q4 -376 70 -350Q60 -280 66 -230Q120 -120 150 -6Q0 30 -146 -6Q-110 -120 -58 -230Q-50 -280 -60 -350Z", main,
                "M40 -370Q70 -180 60 20H170V-370Z", light: null, inside: () =>
            {
                // Rows lie at y -200, -156, -112, -68 and -24. The whole-number quotient y / 44
                // runs from -4 to 0 there, and every other row moves by 31, half the spacing of
                // 62. An odd negative row gives the remainder -1, so the test is for 0 and not for
                // 1. The quotient rounds towards zero, so a row at y 20 would also give 0 and
                // break the alternation.
                for (var y = -200; y < 20; y += 44)
                    for (var x = -150; x < 160; x += 62)
                        i.Flat(Star(x + (y / 44 % 2 == 0 ? 0 : 31), y, 17, 6, .42f), main.Light(.28f));
            });
            // The panel starts at y -206, beneath the wide sash that is drawn further on and hides
            // its upper edge.
            i.Shape("M-26 -206Q-44 -90 -66 12Q-16 26 36 14Q30 -90 30 -206Z", Palette.Lacquer, "M6 -210Q14 -90 6 30H50V-210Z",
                shadeStrength: .4f);
            i.Line("M-26 -200Q-44 -90 -64 10M30 -200Q30 -90 36 10", Palette.Gold.Top, 6);
            i.Shape("M-20 -372L8 -300L40 -372Z", Palette.Lacquer);
            i.Shape("M-34 -366L-14 -374Q6 -320 30 -290L12 -280Q-24 -320 -34 -366Z", Palette.Paper);
            // Drawn after the other side of the collar, so it lies on top where they cross. The
            // sash then covers the lower ends of both.
            i.Shape("M48 -366L30 -374Q10 -310 -44 -262L-30 -248Q40 -310 48 -366Z", Palette.Paper);
            i.Shape("M-62 -274Q4 -250 72 -274L78 -196Q4 -170 -66 -196Z", Palette.Gold, "M36 -280V-170H90V-280Z");
            i.Line("M-64 -234Q4 -208 76 -234", Palette.Lacquer.Top, 9);
            i.Shape(Star(8, -230, 18, 4), Palette.Lacquer);
        }),
        new("head", "body", new(8, -366), i =>
        {
            // Seven pins spread from -72 to 72 degrees around one point in the hair. They come
            // first, so the head hides their roots. The same loop stands in the view from behind,
            // and the two have to stay alike. The even values of n, with 0 among them, have gold
            // heads.
            for (var n = -3; n <= 3; n++)
                i.At(6, -500, () =>
                {
                    i.Line("M0 -40V-112", Palette.Ink, 9);
                    i.Line("M0 -40V-112", Palette.Gold.Top, 5);
                    i.Shape(Star(0, -118, 13, 6, .6f), n % 2 == 0 ? Palette.Gold : Palette.Lacquer);
                }, n * 24);
            // The face is drawn around its own origin at .84 of its size, so the numbers of the
            // mask below are in that smaller space too.
            i.At(4, -458, () =>
            {
                i.Outline = 5.5f;
                var look = new FaceLook
                {
                    Skin = Palette.Two("#FFFBF4", "#EFE2D6"),
                    Iris = Palette.Two("#5A1420", "#E04A4A"),
                    Jaw = Jaw.Fine,
                    Eyes = EyeShape.Sultry,
                    HasLashes = true,
                    HasRouge = true,
                    Smile = Smile.Smirk,
                    Mark = FaceMark.Bindi,
                };
                var fringe = Fringes.Named("parted");
                // The outline of the fringe is handed to the face before the fringe itself is
                // painted. It is released when this action ends, so nothing may hold on to it
                // longer.
                using var brow = fringe.Outline();
                Face.Draw(i, look, Mood.Normal, brow);
                fringe.Draw(i, Sumi, shines: true);
                // The brows come after the fringe, so the hair does not hide them.
                Eyes.DrawBrows(i, look, Mood.Normal);
                // The half mask comes last of the large shapes and covers the right side of the
                // finished face, eye and brow included. The mask's own brow, eye and horn are then
                // set on it.
                i.Shape("M22 -44Q90 -60 92 10Q90 56 50 66Q40 30 24 20Q16 -10 22 -44Z", Palette.Paper, "M60 -60V80H100V-60Z",
                    shadeStrength: .5f);
                i.Stroke("M34 2Q50 -10 70 4", Palette.Lacquer.Top, 9, .4f);
                i.Flat("M38 14Q52 6 68 16Q52 24 38 14Z", Palette.Ink);
                i.Shape("M60 -52L76 -96L84 -44Z", Palette.Lacquer);
            }, 0, .84f);
        }, i =>
        {
            for (var n = -3; n <= 3; n++)
                i.At(6, -500, () =>
                {
                    i.Line("M0 -40V-112", Palette.Ink, 9);
                    i.Line("M0 -40V-112", Palette.Gold.Top, 5);
                    i.Shape(Star(0, -118, 13, 6, .6f), n % 2 == 0 ? Palette.Gold : Palette.Lacquer);
                }, n * 24);
            // The back of the head is hair alone, and it covers the roots of the pins as the front
            // does.
            i.Shape("M-74 -450Q-80 -548 6 -550Q92 -548 86 -450Q80 -390 6 -380Q-66 -390 -74 -450Z", Sumi,
                light: "M-50 -470Q-46 -512 -12 -526Q-32 -500 -32 -468Z");
        }),
        new("near_sleeve", "body", new(-46, -330), i =>
        {
            i.Shape("M-32 -354Q-110 -340 -150 -280L-176 -262Q-190 -160 -150 -96Q-116 -110 -104 -160Q-90 -230 -36 -290Z", main,
                "M-190 -140Q-120 -160 -60 -270L-100 -80H-200Z");
            i.Line("M-152 -104Q-180 -170 -170 -256", Palette.Gold.Top, 7);
            // The fan opens from its own origin, which sits at the hand, and the whole is tilted
            // by -20 degrees. The ribs all start at that origin. The hand is painted last, so it
            // covers the point where they meet.
            i.At(-172, -276, () =>
            {
                i.Shape("M0 0L-84 -60Q-70 -116 -10 -124Q46 -116 64 -70Z", Palette.Gold, "M0 0L20 -124L64 -70Z", inside: () =>
                    i.Line("M0 0L-60 -90M0 0L-30 -112M0 0L4 -122M0 0L36 -106", Palette.Gold.Dark(.4f).Top, 4));
                i.Shape(Circle(-8, -82, 17), Palette.Lacquer);
                i.Shape("M-14 -6Q0 -20 16 -8L12 14Q-4 20 -16 10Z", Palette.Paper);
            }, -20);
        }),
    ]);

    /// <summary>
    /// Four threads leave the hand 8 apart, from y -420 to -396, and reach the ground 18 apart, at
    /// x 242, 260, 278 and 296, so they spread as they fall. Their upper ends are fixed numbers, so
    /// they have to follow if the hand of the far sleeve is moved.
    /// </summary>
    private static void Threads(Ink i)
    {
        for (var n = 0; n < 4; n++)
            i.Line($"M232 {-420 + n * 8}Q272 {-300 + n * 30} {242 + n * 18} 0", Palette.Lacquer.Light(.3f).Top, 2);
    }

    /// <summary>
    /// Drawn around x 0 with the sole close to y 0, so the one number places the leg. The sole of
    /// wood comes last and covers the lower edge of the foot.
    /// </summary>
    private static void Leg(Ink i, Tone main, float x) => i.At(x, 0, () =>
    {
        i.Shape("M-62 -190Q-72 -90 -54 -50H56Q66 -100 62 -190Z", Sumi, "M10 -200V0H90V-200Z");
        i.Shape("M-50 -96Q0 -116 52 -96L46 -20H-46Z", main, "M8 -120V0H70V-120Z");
        i.Line("M-48 -72Q0 -60 50 -72M-46 -46Q0 -34 48 -46", Palette.Gold.Top, 6);
        i.Shape("M-46 -34H36Q58 -30 60 -6H-52Z", Palette.Paper, "M-52 -16H60V0H-52Z");
        i.Line("M20 -32Q30 -18 46 -24M-10 -34Q10 -14 30 -8", main.Bottom, 7);
        i.Shape("M-54 -10H62V2H-54Z", Wood);
    });

    /// <summary>
    /// Drawn for the far side, with the straps towards the body at negative x. A side of -1 mirrors
    /// it, and flips the place and the tilt as well: x 150 and 8 degrees become -150 and -8.
    /// </summary>
    private static void Door(Ink i, Tone main, int side) => i.At(side * 150, -420, () =>
    {
        // The straps by which it hangs on the shoulder.
        i.Shape("M-40 -44Q-76 -34 -104 2L-88 26Q-66 -4 -40 -10Z", Sumi);
        i.Shape("M-40 56Q-72 52 -96 26L-84 4Q-64 24 -40 26Z", Sumi);
        i.Shape(Circle(-84, 12, 12), Palette.Gold);
        // The panel comes after the straps and covers their outer ends, so they seem to be fixed
        // behind it.
        i.Shape("M-60 -76L62 -60V120L-52 142Z", main, "M10 -80V150H70V-80Z", light: "M-52 -66L-20 -62V130L-46 134Z");
        i.Line("M-56 -30L62 -18M-54 96L62 80", Palette.Night, 15);
        // The same path as the dark line before it, 8 wide on 15, which leaves an edge of 3.5 on
        // both sides of each iron band.
        i.Line("M-56 -30L62 -18M-54 96L62 80", Palette.Steel.Bottom, 8);
        foreach (var (x, y) in ((float, float)[])[(-34, 8), (0, 10), (34, 12), (-34, 50), (0, 50), (34, 48)])
            i.Shape(Circle(x, y, 9), Palette.Gold);
    }, side * 8, side, 1);
}
