/*
 * Composes the middle-sized enemies from parts that are painted back to front: far limbs, trunk,
 * head, near limbs. Each builder only returns the description, and its actions run when an Ink is
 * handed to them. Trunks and heads that differ from behind carry a second action, which repeats
 * the outer outlines and leaves out the face or front ornaments, so an edit to a silhouette has to
 * be made in both. Limbs and other repeated pieces come from private helpers that place a locally
 * drawn outline with Ink.At, and things held are painted inside the arm's own action so that they
 * move with it.
 */
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Creatures;

/// <summary>Enemies of the middle size, each as tall as a gate is high.</summary>
public static class Ogres
{
    private static readonly Tone Sumi = Palette.Two("#4A4150", "#17141C");
    /// <summary>
    /// Used for whatever is carved here: the club, the sandals, the fan's handle and the banner
    /// pole.
    /// </summary>
    private static readonly Tone Wood = Palette.Two("#8A5A34", "#4A2C18");

    /// <summary>
    /// The main tone is the skin; the face and the fists take lighter shades of it, and the muscle
    /// lines a darker one.
    /// </summary>
    public static Creature Oni(Tone main) => new("oni", 430, (14, -316, 120),
    [
        new("far_leg", "body", new(40, -110), i => Leg(i, main, 44)),
        new("near_leg", "body", new(-40, -110), i => Leg(i, main, -48)),
        new("far_arm", "body", new(98, -270), i =>
        {
            i.Shape("M72 -304Q138 -316 170 -262Q194 -222 196 -196L152 -184Q140 -216 112 -230L72 -240Z", main,
                "M120 -300Q160 -250 160 -180H210V-300Z");
            // Club and hand share a local origin at the grip, (176, -190), which lies between the
            // two corners of the wrist at (196, -196) and (152, -184). The turn of 22 leans them
            // together, so they can be tilted without coming apart.
            i.At(176, -190, () =>
            {
                // The handle runs down to y 46 and the head widens upwards to y -150 and beyond;
                // the steel knob at y 48 caps the lower end.
                i.Shape("M-11 46L-13 -24L-32 -150Q-2 -192 34 -150L14 -24L11 46Z", Wood, "M4 -190V56H50V-190Z");
                i.Shape(Circle(0, 48, 13), Palette.Steel);
                // Studs alternate left and right up the club. The cast names the element type,
                // which the bare list lacks, and lets whole numbers stand for floats.
                foreach (var (x, y) in ((float, float)[])[(-12, -52), (12, -70), (-16, -92), (14, -114), (-12, -136)])
                    i.Shape(Star(x, y, 12, 4, .6f), Palette.Steel);
                // Painted after the club, so that the fingers close over the handle.
                Fist(i, main.Light(.1f));
            }, 22);
        }),
        new("body", null, new(0, -170), i =>
        {
            i.Shape("M-110 -276Q-60 -316 14 -310Q90 -314 120 -270Q128 -180 92 -112Q0 -80 -88 -112Q-126 -180 -110 -276Z", main,
                "M40 -320Q90 -200 30 -90H140V-320Z", light: "M-88 -260Q-70 -286 -30 -290Q-64 -262 -68 -220Q-90 -230 -88 -260Z");
            i.Stroke("M-60 -236Q-20 -214 6 -238M24 -238Q50 -216 84 -238M8 -220V-170", main.Dark(.5f).Bottom, 7);
            // Has to follow the body, as it covers the trunk's lower edge and the tops of the
            // legs, which were painted earlier.
            TigerSkin(i);
        }, i =>
        {
            // The same outline as in front, so the figure keeps its shape when it turns; only the
            // highlight is missing and the muscle lines differ.
            i.Shape("M-110 -276Q-60 -316 14 -310Q90 -314 120 -270Q128 -180 92 -112Q0 -80 -88 -112Q-126 -180 -110 -276Z", main,
                "M40 -320Q90 -200 30 -90H140V-320Z");
            i.Stroke("M8 -290Q14 -220 8 -150M-70 -270Q-30 -240 -40 -200M90 -270Q50 -240 58 -200", main.Dark(.5f).Bottom, 7);
            TigerSkin(i);
        }),
        new("head", "body", new(14, -290), i =>
        {
            i.Shape("M-58 -356Q-90 -400 -70 -440Q-44 -420 -24 -376ZM80 -356Q112 -400 94 -440Q66 -420 46 -376Z", Palette.Paper,
                "M-62 -440L-44 -350H-20V-440ZM90 -440L70 -350H120V-440Z");
            // The dark tips repeat the horns' end points at (-70, -440) and (94, -440) and must
            // move with them.
            i.Flat("M-76 -410Q-80 -430 -70 -440Q-56 -430 -50 -418ZM100 -410Q104 -430 94 -440Q78 -430 72 -418Z", Palette.Ink);
            // The mane goes over the roots of the horns and under the face. The two strings join
            // without a space, which is sound because the letter Q ends the number before it.
            i.Shape(
                "M-84 -350L-100 -320L-78 -316L-92 -284L-62 -290L14 -250L90 -290L120 -284L108 -316L128 -322L110 -352"
                    + "Q90 -396 14 -396Q-62 -396 -84 -350Z",
                Sumi);
            i.Shape("M-62 -326Q-60 -376 14 -376Q88 -376 92 -326Q88 -256 14 -250Q-58 -256 -62 -326Z", main.Light(.12f),
                "M40 -380Q80 -310 40 -250H110V-380Z");
            i.Stroke("M-52 -342L-4 -326M84 -342L36 -326", Palette.Ink, 13, .7f, .3f);
            i.Shape("M-42 -326L-6 -314Q-20 -302 -40 -310ZM74 -326L36 -314Q50 -302 72 -310Z", "#FFE9A0");
            i.Flat(Circle(-22, -315, 5) + Circle(52, -315, 5), Palette.Lacquer.Top);
            i.Shape("M-34 -284Q14 -300 62 -284Q56 -256 14 -256Q-28 -256 -34 -284Z", "#5A1410");
            // The tusks rise from inside the mouth at y -282 to -304, past the upper lip, so they
            // have to come after the mouth.
            i.Shape("M-30 -282L-24 -304L-14 -286ZM58 -282L52 -304L42 -286Z", Palette.White);
            // These point the other way, down from y -287 to -276, and stay inside the mouth.
            i.Flat("M-8 -287L-2 -276L4 -288ZM22 -288L28 -276L34 -288Z", Palette.White);
        }, i =>
        {
            // Horns, tips and mane are painted in the same order as in front; strands of hair take
            // the place of the face.
            i.Shape("M-58 -356Q-90 -400 -70 -440Q-44 -420 -24 -376ZM80 -356Q112 -400 94 -440Q66 -420 46 -376Z", Palette.Paper,
                "M-62 -440L-44 -350H-20V-440ZM90 -440L70 -350H120V-440Z");
            i.Flat("M-76 -410Q-80 -430 -70 -440Q-56 -430 -50 -418ZM100 -410Q104 -430 94 -440Q78 -430 72 -418Z", Palette.Ink);
            i.Shape(
                "M-84 -350L-100 -320L-78 -316L-92 -284L-62 -290L14 -250L90 -290L120 -284L108 -316L128 -322L110 -352"
                    + "Q90 -396 14 -396Q-62 -396 -84 -350Z",
                Sumi);
            i.Stroke("M-40 -360Q-20 -310 0 -280M14 -372V-280M70 -360Q50 -310 30 -280", Palette.SoftInk, 5, .4f, .4f);
        }),
        new("near_arm", "body", new(-92, -270), i =>
        {
            i.Shape("M-98 -316Q-150 -312 -166 -252Q-176 -206 -170 -164L-118 -160Q-114 -198 -88 -222Q-58 -250 -62 -284Q-72 -314 -98 -316Z",
                main, "M-172 -180Q-130 -176 -64 -270L-50 -150H-180Z", light: "M-140 -250Q-132 -286 -104 -298Q-122 -262 -124 -226Z");
            // The fist is set at x -144, midway between the wrist corners at -170 and -118. It is
            // drawn as if around an upright shaft, so the turn of 84 lays it over for an empty
            // hanging arm.
            i.At(-144, -144, () => Fist(i, main.Light(.1f)), 84, 1.08f);
        }),
    ]);

    /// <summary>
    /// Jaw and head both hang on the neck, which hangs on the body. They can therefore turn apart
    /// from each other, yet both follow a sway of the neck.
    /// </summary>
    public static Creature Serpent(Tone main) => new("serpent", 400, (60, -300, 120),
    [
        new("tail", "body", new(-60, -40), i =>
            i.Shape("M-60 -60Q-170 -60 -190 -140Q-200 -170 -178 -196Q-176 -120 -60 -100Z", main, "M-190 -150Q-150 -76 -60 -74V-40H-200Z")),
        new("body", null, new(0, -40), i =>
        {
            // The lower coil comes first; the upper one spans about y -146 to -58 and overlaps its
            // top edge at -96. The light strokes belong to both coils and so follow last.
            i.Shape("M-150 -40Q-150 -96 0 -96Q150 -96 150 -40Q150 0 0 0Q-150 0 -150 -40Z", main, "M-150 -30Q0 10 150 -40V10H-150Z");
            i.Shape("M-110 -90Q-110 -146 0 -146Q114 -146 114 -92Q110 -60 0 -58Q-106 -60 -110 -90Z", main,
                "M-110 -84Q0 -40 114 -96V-40H-110Z");
            i.Stroke("M-120 -50Q-60 -24 0 -24M-84 -100Q-40 -80 10 -80M30 -26Q80 -28 124 -52M40 -80Q70 -84 92 -100",
                main.Light(.45f).Top, 8);
        }),
        new("neck", "body", new(10, -120), i =>
        {
            i.Shape("M-60 -120Q-100 -220 -30 -290Q10 -330 70 -320L74 -250Q10 -250 16 -200Q20 -150 66 -120Z", main,
                "M20 -330Q-20 -220 30 -110H100V-330Z", shadeStrength: .6f);
            // The pale belly lies on the neck's right half, and the short lines after it mark its
            // plates.
            i.Flat("M20 -252Q-4 -220 14 -180Q24 -150 60 -126Q30 -120 10 -130Q-30 -180 -16 -230Q-4 -262 20 -252Z",
                Palette.Two("#E8F2EE", "#A8C8CE"));
            i.Line("M-10 -226L10 -222M-14 -200L10 -198M-6 -172L16 -176M8 -148L30 -154", Palette.SoftInk, 3);
            i.Stroke("M-62 -150Q-80 -210 -40 -262M-46 -150Q-56 -200 -26 -240", main.Light(.4f).Top, 8);
        }),
        new("jaw", "neck", new(70, -262), i => i.Shape("M50 -274Q110 -250 170 -262Q150 -232 96 -232Q56 -240 50 -274Z", "#7A1E1A")),
        new("head", "neck", new(60, -290), i =>
        {
            // The tongue is painted before the head, which hides its root at x 150 and leaves the
            // two ends showing beyond the snout.
            i.Stroke("M150 -262Q180 -250 196 -268M160 -258Q184 -240 200 -244", Palette.Lacquer.Top, 7, 1, .3f);
            // The crest's lower points lie under the skull, so this too must come before the head.
            i.Shape("M12 -320L-40 -366L4 -354L-10 -396L34 -352L60 -390L70 -344Z", main.Light(.35f));
            i.Shape("M10 -300Q20 -350 80 -348Q140 -340 186 -290Q180 -264 140 -266Q90 -258 40 -258Q8 -270 10 -300Z", main,
                "M20 -266Q100 -290 190 -284V-250H20Z", light: "M44 -318Q70 -336 104 -328Q70 -322 56 -304Z");
            i.Shape("M78 -318L120 -304Q106 -288 82 -296Z", "#FFE9A0");
            // Taller than wide, 4 by 8, which makes a slit pupil.
            i.Flat(Oval(100, -304, 4, 8), Palette.Ink);
            i.Flat("M140 -268L148 -248L156 -268ZM110 -266L116 -250L124 -266Z", Palette.White);
            i.Flat(Circle(168, -296, 4), Palette.Ink);
        }),
    ]);

    /// <summary>A child's scrawl that came to life; its lines are as crooked as they were drawn.</summary>
    public static Creature Tengu(Tone main) => new("tengu", 420, (14, -310, 110),
    [
        new("far_wing", "body", new(50, -230), i => Wing(i, 1)),
        new("near_wing", "body", new(-50, -230), i => Wing(i, -1)),
        new("far_leg", "body", new(28, -100), i =>
        {
            // One line painted twice, 26 wide in ink and 17 in paper, leaves an outline of 4.5 on
            // each side.
            i.Line("M30 -110L36 -30", Palette.Ink, 26);
            i.Line("M30 -110L36 -30", Palette.Paper.Bottom, 17);
            // A single path makes the board and its two teeth: the board lies between y -34 and
            // -20, and the teeth reach the ground at y 0. The foot of the leg at y -30 ends inside
            // the board.
            i.Shape("M14 -34H66V-20H58V0H48V-20H32V0H22V-20H14Z", Wood);
        }),
        new("near_leg", "body", new(-28, -100), i =>
        {
            i.Line("M-30 -110L-34 -30", Palette.Ink, 26);
            i.Line("M-30 -110L-34 -30", Palette.Paper.Bottom, 17);
            i.Shape("M-58 -34H-6V-20H-14V0H-24V-20H-40V0H-50V-20H-58Z", Wood);
        }),
        new("body", null, new(0, -160), i =>
        {
            i.Shape("M-70 -240Q0 -270 74 -240L92 -90L60 -104L34 -84L6 -104L-22 -84L-52 -104L-88 -90Z", main, "M24 -260V-70H110V-260Z");
            i.Line("M-64 -226Q0 -250 66 -226", Palette.Paper.Top, 6);
            foreach (var x in (float[])[-40, 0, 42]) i.Shape(Circle(x, -190, 15), Palette.Gold);
            i.Shape("M-74 -150Q4 -130 80 -150L82 -126Q4 -106 -78 -126Z", Palette.Lacquer);
        }, i =>
        {
            // The back keeps the robe and the sash but drops the collar line and the three gold
            // balls.
            i.Shape("M-70 -240Q0 -270 74 -240L92 -90L60 -104L34 -84L6 -104L-22 -84L-52 -104L-88 -90Z", main, "M24 -260V-70H110V-260Z");
            i.Shape("M-74 -150Q4 -130 80 -150L82 -126Q4 -106 -78 -126Z", Palette.Lacquer);
        }),
        new("far_arm", "body", new(66, -226), i =>
        {
            i.At(150, -250, () =>
            {
                // Five feathers fan out from one point, (0, 20), at turns of -48, -24, 0, 24 and
                // 48; each overlaps the one before.
                for (var n = -2; n <= 2; n++)
                    i.At(0, 20, () => i.Shape("M-14 0Q-26 -70 0 -120Q26 -70 14 0Z", Palette.Attribute(3), "M0 -130V0H40V-130Z"), n * 24);
                // Starts at y 10, above the point where the feathers meet, and so hides their
                // joint.
                i.Shape("M-8 10H8V58H-8Z", Wood);
            }, 18);
            // The sleeve follows the fan, so that its end lies over the handle.
            i.Shape("M56 -244Q120 -256 152 -224L140 -196Q104 -210 62 -196Z", main, "M70 -214L150 -210V-180H60Z");
        }),
        new("head", "body", new(10, -246), i =>
        {
            i.Shape("M-70 -330L-96 -300L-74 -296L-92 -262L-50 -270L14 -240L76 -270L116 -262L98 -296L120 -304L94 -334Z", Palette.Paper,
                "M14 -250L76 -270L116 -262L98 -296L120 -304L94 -334H40Z");
            i.Shape("M-60 -318Q-60 -384 14 -384Q88 -384 86 -318Q82 -254 14 -250Q-56 -254 -60 -318Z", Palette.Lacquer,
                "M44 -390Q76 -320 36 -246H100V-390Z", light: "M-42 -330Q-40 -362 -10 -370Q-26 -346 -26 -324Z");
            // The nose must follow the face: it starts within it at x 10 and runs out to about
            // 180, far beyond the cheek at 88.
            i.Shape("M10 -326Q60 -350 176 -334Q184 -322 172 -314Q80 -296 12 -300Z", Palette.Lacquer, "M10 -306Q100 -312 190 -324V-290H10Z",
                light: "M40 -330Q100 -342 150 -332L140 -328Q90 -334 44 -324Z");
            i.Stroke("M-44 -342Q-24 -360 -2 -340M76 -344Q56 -362 34 -342", Palette.White, 14, .5f, .3f);
            i.Shape(Circle(-22, -322, 15), Palette.White);
            i.Flat(Circle(-17, -321, 6), Palette.Ink);
            i.Shape("M-30 -280Q10 -292 44 -280Q30 -262 8 -262Q-18 -262 -30 -280Z", Palette.White);
            i.Shape("M-14 -384L14 -424L44 -384Q14 -396 -14 -384Z", Sumi);
        }, i =>
        {
            // One outline takes in both the top of the head and the hair around it. Face and nose
            // are left out, while the small cap is painted again because it shows from both sides.
            i.Shape("M-60 -318Q-60 -384 14 -384Q88 -384 86 -318L98 -296L116 -262L76 -270L14 -236L-50 -270L-92 -262L-74 -296Z",
                Palette.Paper, "M14 -250L76 -270L116 -262L98 -296L86 -318Q84 -360 50 -380Z");
            i.Stroke("M-30 -360Q-40 -310 -50 -280M14 -370V-260M60 -360Q70 -310 76 -286", Palette.SoftInk, 4, .4f, .4f);
            i.Shape("M-14 -384L14 -424L44 -384Q14 -396 -14 -384Z", Sumi);
        }),
        new("near_arm", "body", new(-60, -226), i =>
            i.Shape("M-52 -244Q-116 -230 -124 -160L-92 -150Q-84 -190 -44 -200Z", main, "M-120 -176Q-90 -180 -44 -210V-140H-130Z")),
    ]);

    public static Creature EmptyArmour(Tone main) => new("empty armour", 460, (6, -350, 116),
    [
        new("banner", "body", new(-50, -200), i => i.At(-66, -210, () =>
        {
            // The pole is a 13 wide ink line under a 6 wide wooden one, and the cloth is hung on
            // it afterwards.
            i.Line("M0 60V-250", Palette.Ink, 13);
            i.Line("M0 60V-250", Wood.Top, 6);
            i.Shape("M4 -246H82L72 -200L84 -150L64 -110L78 -70L40 -96L4 -74Z", main, "M40 -250L50 -70H90V-250Z");
        }, -8)),
        new("far_leg", "body", new(38, -130), i => Greave(i, main, 44)),
        new("near_leg", "body", new(-38, -130), i => Greave(i, main, -44)),
        new("far_arm", "body", new(84, -290), i =>
        {
            // The weapon goes first so that the sleeve covers its grip. The point (148, -190) lies
            // by the sleeve's end, between (156, -200) and (132, -176), and the blade is turned by
            // 28 and enlarged by half.
            i.At(148, -190, () => Figures.Weapons.Draw(i, new(Figures.WeaponKind.Sword, "cleaver", 5, 2, 4)), 28, 1.5f);
            i.Shape("M70 -300Q140 -290 156 -200L132 -176Q112 -200 76 -230Z", Sumi);
            i.Shape("M62 -314Q110 -330 132 -290L140 -226Q100 -214 70 -232Z", main, "M104 -320V-210H150V-320Z");
            i.Line("M72 -288L134 -284M72 -262L138 -256", Palette.Steel.Bottom, 5);
        }),
        new("body", null, new(0, -180), i =>
        {
            i.Shape("M-78 -306Q0 -330 86 -306L78 -176Q0 -150 -72 -176Z", main, "M30 -320Q50 -240 30 -160H100V-320Z");
            // Gives four bands, at y -276, -250, -224 and -198; the next step, -172, ends the
            // loop. Each sags in the middle, as its control point is 18 lower than its ends.
            for (var y = -276; y < -180; y += 26) i.Line($"M-78 {y}Q4 {y + 18} 82 {y}", Palette.Steel.Bottom, 5);
            // Four skirt plates hang from y -180. The outer two come first and the inner two
            // overlap them; the turn has the opposite sign to x, so the plates spread outwards,
            // the outer by 12 and the inner by 4.
            foreach (var (x, turn) in ((float, float)[])[(58, -12), (-54, 12), (20, -4), (-18, 4)])
                i.At(x, -180, () =>
                {
                    i.Shape("M-24 0H24L28 84Q0 96 -28 84Z", main, "M6 0V100H40V0Z");
                    i.Line("M-25 28Q0 36 25 28M-26 56Q0 64 26 56", Palette.Steel.Bottom, 5);
                }, turn);
            i.Stroke("M-70 -210Q-96 -150 -120 -170M-60 -190Q-84 -120 -110 -120", Palette.Violet.Light(.3f).Alpha(.7f).Top, 14, .6f);
        }),
        new("head", "body", new(6, -306), i =>
        {
            i.Shape("M-96 -340Q-120 -290 -116 -262Q0 -230 128 -262Q130 -290 104 -340Z", main.Dark(.3f));
            // The dark hollow where a face would be; glow, eyes and mask are laid into it one
            // after another.
            i.Shape("M-62 -370H74Q80 -310 40 -276Q6 -262 -30 -276Q-70 -310 -62 -370Z", Palette.Night);
            // The blurred discs come before the sharp eyes, so that these stay crisp in the middle
            // of their glow.
            i.Group(() => i.Flat(Circle(-24, -330, 18) + Circle(38, -330, 18), Palette.Violet.Light(.3f)), blur: 7);
            i.Flat("M-44 -340L-8 -324Q-24 -314 -40 -322ZM58 -340L22 -324Q38 -314 54 -322Z", "#F2DCFF");
            i.Shape("M-44 -304Q6 -280 56 -304Q52 -262 6 -250Q-40 -262 -44 -304Z", Palette.Steel.Dark(.35f), "M20 -310V-240H70V-310Z");
            i.Flat("M-24 -290H36L28 -276H-16Z", Palette.Night);
            // The helmet bowl covers the upper edge of the hollow at y -370, which is why it is
            // painted only after the face.
            i.Shape("M-92 -348C-90 -450 102 -450 104 -350Q6 -380 -92 -348Z", main, "M50 -440Q90 -390 80 -340H120V-440Z",
                light: "M-64 -372Q-54 -410 -20 -424Q-40 -396 -42 -374Z");
            i.Shape("M-14 -404C-60 -416 -96 -456 -92 -500C-50 -480 -10 -450 6 -420C22 -450 62 -480 104 -500C108 -456 72 -416 26 -404Z",
                Palette.Gold, "M10 -510H120V-390H10Z");
            // The brim closes the seam between bowl and hollow and runs over the foot of the
            // crest, so it comes last.
            i.Shape("M-104 -344Q6 -388 116 -346L110 -324Q6 -364 -98 -322Z", Sumi);
        }, i =>
        {
            // Seen from behind, the crest stands on the far side of the helmet. It is therefore
            // darker and painted before the bowl, the reverse of the order in front.
            i.Shape("M-14 -404C-60 -416 -96 -456 -92 -500C-50 -480 -10 -450 6 -420C22 -450 62 -480 104 -500C108 -456 72 -416 26 -404Z",
                Palette.Gold.Dark(.25f));
            // Unlike the front, the lower edge bulges down to cover the back of the head, where no
            // hollow is painted.
            i.Shape("M-92 -340C-90 -450 102 -450 104 -340Q6 -310 -92 -340Z", main, "M50 -440Q90 -390 80 -310H120V-440Z",
                light: "M-64 -372Q-54 -410 -20 -424Q-40 -396 -42 -374Z");
            i.Line("M-44 -414L-50 -330M6 -424V-322M56 -414L62 -330", main.Dark(.4f).Bottom, 5);
            // Three neck plates, each 24 below the last and overlapping it. The loop variable is
            // used only in the arguments of At, not inside the action, so every call gets its own
            // value.
            for (var n = 0; n < 3; n++) i.At(0, n * 24, () =>
                i.Shape("M-100 -344Q6 -304 112 -344L122 -314Q6 -272 -110 -314Z", main.Dark(.15f), "M50 -330L122 -314L112 -344Z"));
        }),
        new("near_arm", "body", new(-78, -290), i =>
        {
            // The dark sleeve is painted first, then the shoulder plate over its upper end, then
            // the lacing on the plate.
            i.Shape("M-70 -296Q-140 -270 -138 -190Q-130 -166 -108 -176Q-104 -220 -60 -236Z", Sumi);
            i.Shape("M-56 -314Q-106 -330 -126 -290L-134 -226Q-96 -214 -62 -232Z", main,
                light: "M-106 -290Q-96 -306 -80 -308L-90 -240H-110Z");
            i.Line("M-68 -288L-128 -284M-66 -262L-132 -256", Palette.Steel.Bottom, 5);
        }),
    ]);

    /// <summary>A closed hand around whatever stands upright in the origin; the fingers come from the left.</summary>
    internal static void Fist(Ink i, Tone skin)
    {
        // Three lines divide the hand into four fingers, and the last piece lies over their left
        // ends. Whatever is held has to be painted before the call, or it would lie on top of the
        // hand.
        i.Shape("M-30 -20Q-36 10 -24 24Q2 36 26 24Q36 2 28 -20Q0 -32 -30 -20Z", skin, "M-34 10Q0 22 36 2V40H-34Z");
        i.Line("M-4 -11H29M-6 2H32M-4 14H28", Palette.Ink, 4);
        i.Shape("M-30 -18Q-16 -32 2 -22Q8 -12 -2 -7Q-18 -2 -30 -8Z", skin);
    }

    private static void TigerSkin(Ink i)
    {
        // The toothed hem hangs to between y -84 and -50, below the trunk's edge. Front and back
        // looks both call this, so the skin matches from either side.
        i.Shape("M-98 -140Q0 -104 102 -140L110 -66L78 -84L60 -56L34 -82L10 -50L-16 -80L-44 -56L-62 -84L-100 -64Z",
            Palette.Two("#E8B04A", "#A8702A"), "M30 -150V-40H120V-150Z");
        i.Flat("M-70 -110L-50 -92L-76 -92ZM-20 -100L0 -84L-24 -82ZM34 -104L54 -88L28 -88ZM70 -120L86 -102L64 -104Z", Palette.Ink);
    }

    /// <summary>
    /// Only moved, not mirrored: both feet point to the right, the way the creature looks. The top
    /// at y -120 disappears under the trunk, which is painted later.
    /// </summary>
    private static void Leg(Ink i, Tone main, float x) => i.At(x, 0, () =>
    {
        i.Shape("M-36 -120Q-50 -60 -36 -20L-50 0H50Q50 -20 30 -26Q44 -60 36 -120Z", main, "M4 -130V10H60V-130Z");
        i.Flat("M20 -8H28V0H20ZM34 -8H42V0H34Z", Palette.Paper);
    });

    /// <summary>
    /// Placed like the other leg, without mirroring. The boot starts at y -22 and is painted last,
    /// so it covers the lower end of the shin plate at -16.
    /// </summary>
    private static void Greave(Ink i, Tone main, float x) => i.At(x, 0, () =>
    {
        i.Shape("M-28 -150H28L24 -70H-24Z", Sumi);
        i.Shape("M-30 -104Q0 -120 30 -104L24 -16H-24Z", main, "M4 -120V0H40V-120Z");
        i.Line("M-28 -76Q0 -66 28 -76M-26 -46Q0 -36 26 -46", Palette.Steel.Bottom, 5);
        i.Shape("M-26 -22H24Q50 -16 50 0H-30Z", Sumi);
    });

    /// <summary>
    /// Drawn for the right side and mirrored by a horizontal scale of -1, with the shoulder at x 46
    /// or -46.
    /// </summary>
    private static void Wing(Ink i, int side) => i.At(side * 46, -236, () =>
    {
        // Runs from the outermost feather inwards, so the inner ones overlap. For n 5 the root is
        // at x 58 with a turn of -118 and a scale of .85; for n 0 it is at 18, with -28 and 1.1.
        // The hanging feathers thus rise and shorten towards the wing's tip.
        for (var n = 5; n >= 0; n--)
            i.At(18 + n * 8, -4, () => i.Shape("M-12 0Q-24 100 8 168Q34 100 18 0Z", Sumi, "M8 0V170H40V0Z"), -28 - n * 18, 1.1f - n * .05f);
        // The arm of the wing is painted last to hide the roots of the feathers.
        i.Shape("M-10 6Q40 -70 140 -72Q110 -36 66 -20Q30 4 10 24Z", Sumi);
    }, 0, side, 1);
}
